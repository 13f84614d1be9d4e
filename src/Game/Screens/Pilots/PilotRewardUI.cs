namespace Proj_pavik.UI.MainMenu;

/// <summary>The goals on the way to a full crew: of each chain the one whose turn it is.</summary>
public sealed class PilotRewardUI : UIOrderBase
{
    private readonly SteadyRows chains = new();

    public PilotRewardUI() => Weight = 60;

    public override void Refresh()
        => Cells<PilotMissionItem>("Content").Show(chains.Keep(PilotMissionItem.Sort(PilotControl.I.CollectRewards.Keys)), static (cell, chain) => cell.Show(chain));

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_Close").AddClick(CloseSelf);
        Hear(MyGlobalEventType.Pilot_MissionRefresh, _ => Refresh());
    }
}

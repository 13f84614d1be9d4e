namespace Proj_pavik.UI.MainMenu;

/// <summary>Lists the goals for collecting and raising pilots: the current goal of each chain.</summary>
public sealed class PilotRewardUI : UIOrderBase
{
    private readonly StableRowOrder missionOrder = new();

    public PilotRewardUI() => Weight = 60;

    public override void Refresh()
    {
        var sorted = missionOrder.KeepOrder(PilotMissionItem.SortByState(PilotControl.I.CollectRewards.Keys));
        Cells<PilotMissionItem>("Content").Show(sorted, static (cell, chain) => cell.Show(chain));
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_Close").AddClick(CloseSelf);
        Listen(MyGlobalEventType.Pilot_MissionRefresh, _ => Refresh());
    }
}

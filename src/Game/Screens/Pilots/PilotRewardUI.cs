namespace Proj_pavik.UI.MainMenu;

/// <summary>The goals on the way to a full crew: of each chain the one whose turn it is.</summary>
public sealed class PilotRewardUI : UIOrderBase
{
    private readonly List<PilotMissionItem> cells = [];

    public PilotRewardUI() => Weight = 60;

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_Close").AddClick(CloseSelf);
        Hear(MyGlobalEventType.Pilot_MissionRefresh, _ => RefreshItem());
        foreach (var chain in PilotControl.I.CollectRewards.Keys)
        {
            var cell = new PilotMissionItem(chain);
            cell.Instantiate(Get("PilotMissionItem"), Get("Content").Transform);
            cells.Add(cell);
        }

        RefreshItem();
    }

    private void RefreshItem() => cells.ForEach(static cell => cell.Refresh());
}

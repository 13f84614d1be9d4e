namespace Proj_pavik.UI.MainMenu;

/// <summary>A goal in the list of <see cref="ShipUpstarActUI"/>.</summary>
public sealed class ShipUpstarActMissionItem : ShipGoalItem<UpstarActMission>
{
    private int tab;

    private static CallOfShipActControl CallOfShip => CallOfShipActControl.I;

    private static ShipUpstarActUI? Window => FerroxEntry.GetModule<UIModule>().GetUI<ShipUpstarActUI>();

    public void SetData(UpstarActMission mission, int tabIndex)
    {
        tab = tabIndex;
        Show(mission);
    }

    protected override int GetState(UpstarActMission goal) => CallOfShip.GetMissionState(goal.id);

    protected override void Claim(UpstarActMission goal)
    {
        if (!CallOfShip.TryClaimMissionRewards(goal))
            return;
        Window?.RefreshMissions();
        Window?.RefreshRedDot();
    }

    protected override void OpenTargetScreen(UpstarActMission goal)
    {
        Window?.CloseSelf();
        CallOfShip.MissionJump(goal, tab);
    }
}

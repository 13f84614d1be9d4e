/*
 * Shows one goal for making a ship stronger. The base class draws it, while claims and jumps go
 * through CallOfShipActControl and then or first touch the window around the cell.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>A goal in the list of <see cref="ShipUpstarActUI"/>.</summary>
public sealed class ShipUpstarActMissionItem : ShipGoalItem<UpstarActMission>
{
    private int shipTabIndex;

    private static CallOfShipActControl CallOfShipActControl => CallOfShipActControl.I;

    /// <summary>
    /// Looked up at each use. It may be null, and the calls on it are then skipped.
    /// </summary>
    private static ShipUpstarActUI? Window => FerroxEntry.GetModule<UIModule>().GetUI<ShipUpstarActUI>();

    public void SetData(UpstarActMission mission, int tabIndex)
    {
        shipTabIndex = tabIndex;
        Show(mission);
    }

    protected override int GetState(UpstarActMission goal) => CallOfShipActControl.GetMissionState(goal.id);

    protected override void Claim(UpstarActMission goal)
    {
        if (!CallOfShipActControl.TryClaimMissionRewards(goal))
            return;
        // The whole list is redrawn, which also sets this cell again, so the cell does not call
        // Show itself.
        Window?.RefreshMissions();
        Window?.RefreshRedDot();
    }

    protected override void OpenTargetScreen(UpstarActMission goal)
    {
        Window?.CloseSelf();
        CallOfShipActControl.MissionJump(goal, shipTabIndex);
    }
}

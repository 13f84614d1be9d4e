/*
 * Shows one goal of the event and, for a goal that asks the player to own a product, puts the
 * product's price on the go button. The base class draws the cell and calls back here for state,
 * claim and jump.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>A goal in the list of <see cref="PieceActiveUI"/>.</summary>
public sealed class PieceActMissionItem : ShipGoalItem<ActPieceMission>
{
    private ActivityInfo_Piece activity = null!;

    public void SetData(ActivityInfo_Piece info, ActPieceMission mission)
    {
        // Must come before Show, which calls GetState, and that reads activity.Id.
        activity = info;
        Show(mission);
        UserItemData? price = mission is { Type: ShipMission.Own, JumpID: [var product, ..] } ? ProductControl.I.GetPrice(product) : null;
        // Show has just written the goal's own words on this button, so the price and the empty
        // text must follow it.
        Get<KitButton>("btn_go").SetPrice(price is { } asked ? [asked] : []);
        // The button has no room for both price and words.
        if (price is not null)
            Get<KitButton>("btn_go").SetText("");
    }

    protected override int GetState(ActPieceMission goal) => PieceActControl.I.GetMissionState(activity.Id, goal.id);

    protected override void Claim(ActPieceMission goal)
    {
        if (PieceActControl.I.TryClaimMissionRewards(activity, goal))
            Show(goal);
    }

    protected override void OpenTargetScreen(ActPieceMission goal) => PieceActControl.I.MissionJump(goal);
}

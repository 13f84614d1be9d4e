namespace Proj_pavik.UI.MainMenu;

/// <summary>A goal of <see cref="PieceActiveUI"/>.</summary>
public sealed class PieceActMissionItem : ShipGoalItem<ActPieceMission>
{
    private ActivityInfo_Piece activity = null!;

    public void SetData(ActivityInfo_Piece info, ActPieceMission mission)
    {
        activity = info;
        Show(mission);
    }

    protected override int GetState(ActPieceMission goal) => PieceActControl.I.GetMissionState(activity.Id, goal.id);

    protected override void Claim(ActPieceMission goal)
    {
        if (PieceActControl.I.TryClaimMissionRewards(activity, goal))
            Show(goal);
    }

    protected override void Go(ActPieceMission goal) => PieceActControl.I.MissionJump(goal);
}

/*
 * Steers each listed enemy towards a point worked out afresh from the player's current position.
 * InitMove reads the modes from Values and then, for a MoveTime of 0, jumps straight to the
 * targets and completes. Otherwise Move closes in by at most Values[2] units per second until
 * mLeftTime runs out.
 */
namespace Proj_pavik;

/// <summary>Lets the enemies of a team copy the player's movements or mirror them. Rows choose this separately for x and y.</summary>
public sealed class MirrorMoveAction : MoveActionBase
{
    private const int MirrorMode = -1;
    private const int StayMode = 0;

    private int modeX;
    private int modeY;
    private Vector2 mirrorCenter;

    public override void InitMove(Transform root, MoveEnemy?[] places, MoveActionRef row, Action<MoveActionBase>? onComplete, EnemyTeamControl team)
    {
        base.InitMove(root, places, row, onComplete, team);
        (modeX, modeY) = (ToInt(Values[0]), ToInt(Values[1]));
        // Without these two values the centre keeps its default, so mirroring is about the origin.
        if (Values.Length >= 5)
            mirrorCenter = new Vector2(Values[3], Values[4]);
        if (row.MoveTime != 0)
            return;
        MoveToMirrorTargets(float.PositiveInfinity);
        OnComplete();
    }

    public override void Move(float elapsed)
    {
        if (mLeftTime <= 0)
        {
            OnComplete();
            return;
        }

        MoveToMirrorTargets(Values[2] * elapsed);
        mLeftTime -= elapsed;
    }

    /// <summary>
    /// With a centre of 1 and the player at 3, mirroring gives 2 * 1 - 3 = -1. A mode other than -1
    /// and 0 copies the player's coordinate.
    /// </summary>
    private static float GetTargetCoordinate(int mode, float center, float own, float players) => mode switch
    {
        MirrorMode => 2 * center - players,
        StayMode => own,
        _ => players,
    };

    private void MoveToMirrorTargets(float most)
    {
        var player = StageDataManager.GetPlayerPos();
        for (var i = 0; i < ListedEnemyCount; i++)
            if (GetListedEnemyTransform(i) is { } transform)
                transform.Position = Vectors.MoveTowards(transform.Position, GetMirrorTarget(transform.Position, player), most);
    }

    private Vector3 GetMirrorTarget(Vector3 place, Vector3 player)
        => new(GetTargetCoordinate(modeX, mirrorCenter.X, place.X, player.X), GetTargetCoordinate(modeY, mirrorCenter.Y, place.Y, player.Y), player.Z);
}

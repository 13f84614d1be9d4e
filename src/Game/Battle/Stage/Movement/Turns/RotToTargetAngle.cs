namespace Proj_pavik;

/// <summary>Turns the enemies of a team to set angles, within the time of the step.</summary>
public sealed class RotToTargetAngle : MoveActionBase
{
    private Vector3 targetAngles;

    public override void InitMove(Transform root, MoveEnemy?[] places, MoveActionRef row, Action<MoveActionBase>? onComplete, EnemyTeamControl team)
    {
        base.InitMove(root, places, row, onComplete, team);
        targetAngles = new Vector3(Values[0], Values[1], Values[2]);
    }

    public override void Move(float elapsed)
    {
        var hasTurned = mLeftTime <= NoTime;
        for (var i = 0; i < ListedCount; i++)
            if (ListedPlace(i) is { } place)
                place.LocalEulerAngles = hasTurned ? targetAngles : NextAngles(place.LocalEulerAngles, elapsed);
        if (hasTurned)
            OnComplete();
        mLeftTime -= elapsed;
    }

    private Vector3 NextAngles(Vector3 angles, float elapsed)
    {
        var rest = targetAngles - angles;
        rest.Z = ShorterWay(rest.Z);
        return angles + rest * Math.Min(1, elapsed / mLeftTime);
    }
}

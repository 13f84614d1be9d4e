/*
 * Turns the listed enemies at an even pace and sets the exact angles once the time is up.
 */
namespace Proj_pavik;

/// <summary>Turns the enemies of a team to set angles, within the time of the step.</summary>
public sealed class RotToTargetAngle : MoveActionBase
{
    private Vector3 targetAngles;

    public override void InitMove(Transform root, MoveEnemy?[] places, MoveActionRef row, Action<MoveActionBase>? onComplete, EnemyTeamControl team)
    {
        base.InitMove(root, places, row, onComplete, team);
        // The row must have at least three values, or this throws.
        targetAngles = new Vector3(Values[0], Values[1], Values[2]);
    }

    public override void Move(float elapsed)
    {
        var hasTurned = mLeftTime <= MinStepSeconds;
        for (var i = 0; i < ListedEnemyCount; i++)
            if (GetListedEnemyTransform(i) is { } transform)
                transform.LocalEulerAngles = hasTurned ? targetAngles : GetNextAngles(transform.LocalEulerAngles, elapsed);
        if (hasTurned)
            OnComplete();
        mLeftTime -= elapsed;
    }

    private Vector3 GetNextAngles(Vector3 angles, float elapsed)
    {
        var rest = targetAngles - angles;
        rest.Z = NormalizeTurnAngle(rest.Z);
        // With 90 degrees and 0.5 seconds left, 0.1 seconds turn 18; then 72 and 0.4 give 18
        // again. The cap prevents overshooting in a long frame.
        return angles + rest * Math.Min(1, elapsed / mLeftTime);
    }
}

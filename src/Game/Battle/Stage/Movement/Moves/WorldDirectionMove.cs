/*
 * Works in two phases. While turnTime is above MinStepSeconds, Move only rotates the listed
 * enemies; after that it shifts pTrans at the constant velocity set in InitMove. Turning does not
 * use up mLeftTime, so the flight keeps its full time.
 */
namespace Proj_pavik;

/// <summary>Turns the enemies of a team in the direction of flight, and then moves the whole team.</summary>
public sealed class WorldDirectionMove : MoveActionBase
{
    private Vector3 velocity;
    private float turnTime;
    private float targetAngle;

    public override void InitMove(Transform root, MoveEnemy?[] places, MoveActionRef row, Action<MoveActionBase>? onComplete, EnemyTeamControl team)
    {
        base.InitMove(root, places, row, onComplete, team);
        var way = new Vector3(Values[0], Values[1], 0);
        turnTime = Values[2];
        if (turnTime > 0)
            targetAngle = Vectors.SignedAngle(-pTrans.Up, way, Vector3.UnitZ);
        mLeftTime = Math.Max(mLeftTime, MinStepSeconds);
        velocity = way / mLeftTime;
    }

    public override void Move(float elapsed)
    {
        if (turnTime > MinStepSeconds)
        {
            for (var i = 0; i < ListedEnemyCount; i++)
                if (GetListedEnemyTransform(i) is { } transform)
                    Turn(transform, elapsed);
            turnTime -= elapsed;
            return;
        }

        // Capping the last frame makes the shifts add up to the planned way, however long that
        // frame is.
        pTrans.Position += velocity * Math.Min(elapsed, mLeftTime);
        mLeftTime -= elapsed;
        if (mLeftTime <= 0)
            OnComplete();
    }

    private void Turn(Transform place, float elapsed)
    {
        var angles = place.LocalEulerAngles;
        // Spreads the remaining angle over the remaining time: 90 degrees with 0.5 seconds left
        // turns 18 degrees in a 0.1 second frame.
        place.LocalEulerAngles = angles with { Z = angles.Z + NormalizeTurnAngle(targetAngle - angles.Z) / turnTime * elapsed };
    }
}

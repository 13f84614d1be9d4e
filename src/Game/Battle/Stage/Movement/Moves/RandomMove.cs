/*
 * Draws a heading, speed and flight time in InitMove, then plays them in Move: a turn lasting
 * turnTime, then straight flight. The elapsed field is the clock that separates the two phases,
 * while mLeftTime decides separately when the step completes.
 */
using System.Globalization;

namespace Proj_pavik;

/// <summary>Turns the enemies of a team in random directions and lets them fly some way.</summary>
/// <remarks>As soon as one enemy has finished its way, all enemies after it in the team stop, too.</remarks>
public sealed class RandomMove : MoveActionBase
{
    private RandomMovePlan[] plans = [];
    private float turnTime;
    private float elapsed;
    private bool hasStartedTurning;

    public override void InitMove(Transform root, MoveEnemy?[] places, MoveActionRef row, Action<MoveActionBase>? onComplete, EnemyTeamControl team)
    {
        base.InitMove(root, places, row, onComplete, team);
        turnTime = Values[0];
        plans = new RandomMovePlan[places.Length];
        var angles = Array.ConvertAll(row.Curve.Split(';'), static angle => int.Parse(angle, CultureInfo.InvariantCulture));
        var isIndividual = Values[4] == 1;
        // Plan 0 has to exist first, because the other enemies share it unless Values[4] is 1.
        for (var i = 0; i < plans.Length; i++)
            plans[i] = i == 0 || isIndividual ? CreatePlan(angles) : plans[0];
    }

    public override void Move(float elapsed)
    {
        if (mLeftTime <= 0)
            OnComplete();
        mLeftTime -= elapsed;
        if (this.elapsed <= turnTime)
            StartTurning();
        else if (!Fly(elapsed))
            return;
        this.elapsed += elapsed;
    }

    private RandomMovePlan CreatePlan(int[] angles)
    {
        var random = Randomness.Shared;
        // Doubling gives an even index, where a pair of lower and upper angle begins. In
        // "10;20;160;200", index 2 means a heading between 160 and 200.
        var range = random.Range(0, angles.Length / 2) * 2;
        var speed = random.Range(Values[1], Values[2]);
        var heading = random.Range((float)angles[range], angles[range + 1]);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(heading));
        // Values[3] is the distance to fly, so 6 units at speed 2 take 3 seconds.
        return new RandomMovePlan(new Vector3(sin, cos, 0) * speed, new Vector3(0, 0, heading), Values[3] / speed);
    }

    private void StartTurning()
    {
        // Move comes here in each frame of the turn, but the tween runs by itself and must start
        // only once.
        if (hasStartedTurning)
            return;
        hasStartedTurning = true;
        for (var i = 0; i < plans.Length; i++)
            if (GetMemberTransform(i) is { } transform)
                transform.TweenLocalRotation(plans[i].RotateNum, turnTime);
    }

    private bool Fly(float step)
    {
        for (var i = 0; i < plans.Length; i++)
        {
            if (GetMemberTransform(i) is not { } transform)
                continue;
            // The flight time counts from the end of the turn. Returning false keeps Move from
            // advancing the clock, so the flight stays ended in later frames.
            if (elapsed > turnTime + plans[i].Time)
                return false;
            transform.LocalPosition += plans[i].Velocity * step;
        }

        return true;
    }

    /// <summary>Where one enemy flies, and for how long.</summary>
    private readonly record struct RandomMovePlan(Vector3 Velocity, Vector3 RotateNum, float Time);
}

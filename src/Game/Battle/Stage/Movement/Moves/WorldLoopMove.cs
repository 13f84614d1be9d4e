/*
 * Reads Values in groups of four as legs and flies pTrans along them in a circle. Move handles one
 * leg at a time: wait, fly, snap to the point, then NextLeg loads the timers of the following one.
 * Only mLeftTime ends the step.
 */
namespace Proj_pavik;

/// <summary>Moves an enemy team from point to point, and from the last one back to the first.</summary>
public sealed class WorldLoopMove : MoveActionBase
{
    private const int ValuesPerLeg = 4;
    private const float ArrivalTolerance = 0.1f;

    private LoopMove[] legs = [];
    private int legIndex = -1;
    private float legTimeLeft;
    private float waitLeft;

    public override void InitMove(Transform root, MoveEnemy?[] places, MoveActionRef row, Action<MoveActionBase>? onComplete, EnemyTeamControl team)
    {
        base.InitMove(root, places, row, onComplete, team);
        legs = new LoopMove[Values.Length / ValuesPerLeg];
        for (var i = 0; i < legs.Length; i++)
            legs[i] = new LoopMove(new Vector3(Values[i * ValuesPerLeg], Values[i * ValuesPerLeg + 1], 0), Values[i * ValuesPerLeg + 2], Values[3]);
        NextLeg();
    }

    public override void Move(float elapsed)
    {
        var target = legs[legIndex].pos;
        var way = target - pTrans.Position;
        // Arrival is tested before the wait, so a leg whose point is already reached is skipped
        // without waiting.
        if (legTimeLeft <= 0 || new Vector2(way.X, way.Y).Length() < ArrivalTolerance)
        {
            pTrans.Position = target;
            NextLeg();
        }
        else if (waitLeft > 0)
        {
            waitLeft -= elapsed;
        }
        else
        {
            // Way and time shrink together, which keeps the speed steady: 6 units in 3 seconds,
            // then 4 in 2.
            pTrans.Position += way / legTimeLeft * elapsed;
            legTimeLeft -= elapsed;
        }

        if (mLeftTime <= 0)
            OnComplete();
        mLeftTime -= elapsed;
    }

    private void NextLeg()
    {
        // Starting from -1, the first call selects leg 0. The remainder needs at least one leg, or
        // it divides by zero.
        legIndex = (legIndex + 1) % legs.Length;
        legTimeLeft = legs[legIndex].MoveTime;
        waitLeft = legs[legIndex].StartTime;
    }

    /// <summary>The flight to one point, and the wait before it.</summary>
    private readonly record struct LoopMove(Vector3 pos, float StartTime, float MoveTime);
}

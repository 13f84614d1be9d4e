/*
 * Divides the remaining way by the remaining time in each frame for a steady flight, and snaps to
 * the target once the time or the distance in x and y is nearly used up.
 */
namespace Proj_pavik;

/// <summary>Moves an enemy team to a point of the field.</summary>
public sealed class WorldPosMove : MoveActionBase
{
    private const float ArrivalTolerance = 0.1f;

    public override void Move(float elapsed)
    {
        var target = new Vector3(Values[0], Values[1], Values[2]);
        var way = target - pTrans.Position;
        if (mLeftTime <= MinStepSeconds || new Vector2(way.X, way.Y).Length() < ArrivalTolerance)
        {
            pTrans.Position = target;
            OnComplete();
            return;
        }

        pTrans.Position += way / mLeftTime * elapsed;
        mLeftTime -= elapsed;
    }
}

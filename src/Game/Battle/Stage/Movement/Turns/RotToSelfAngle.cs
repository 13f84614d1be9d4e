namespace Proj_pavik;

/// <summary>Spins the enemies of a team on the spot or moves them around the team's middle, and turns them to a set angle at the end.</summary>
public sealed class RotToSelfAngle : MoveActionBase
{
    private const int SpinInPlaceValueCount = 2;

    public override void Move(float elapsed)
    {
        var hasTurned = mLeftTime <= MinStepSeconds;
        var turn = Values[0] * elapsed;
        for (var i = 0; i < ListedEnemyCount; i++)
        {
            if (GetListedEnemyTransform(i) is not { } transform)
                continue;
            if (hasTurned)
                transform.LocalEulerAngles = new Vector3(0, 0, Values[1]);
            else if (Values.Length == SpinInPlaceValueCount)
                transform.Rotate(new Vector3(0, 0, turn));
            else
                transform.RotateAround(pTrans.Position, Vector3.UnitZ, turn);
        }

        if (hasTurned)
            OnComplete();
        mLeftTime -= elapsed;
    }
}

namespace Proj_pavik;

/// <summary>Spins the enemies of a team on the spot or moves them around the team's middle, and turns them to a set angle at the end.</summary>
public sealed class RotToSelfAngle : MoveActionBase
{
    private const int ValuesToSpinInPlace = 2;

    public override void Move(float elapsed)
    {
        var hasTurned = mLeftTime <= NoTime;
        var turn = Values[0] * elapsed;
        for (var i = 0; i < ListedCount; i++)
        {
            if (ListedPlace(i) is not { } place)
                continue;
            if (hasTurned)
                place.LocalEulerAngles = new Vector3(0, 0, Values[1]);
            else if (Values.Length == ValuesToSpinInPlace)
                place.Rotate(new Vector3(0, 0, turn));
            else
                place.RotateAround(pTrans.Position, Vector3.UnitZ, turn);
        }

        if (hasTurned)
            OnComplete();
        mLeftTime -= elapsed;
    }
}

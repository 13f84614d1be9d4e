namespace Proj_pavik;

/// <summary>Brings the enemies of a team together at one point within the team.</summary>
public class LocalPosMove : PlacesMove
{
    public override void Move(float elapsed)
    {
        MovePlaces(elapsed);
        mLeftTime -= elapsed;
    }

    protected override Vector3 TargetOf(int position, Transform place) => new(Values[0], Values[1], Values[2]);
}

namespace Proj_pavik;

/// <summary>Brings the enemies of a team together at one point within the team.</summary>
public class LocalPosMove : TeamPositionMove
{
    public override void Move(float elapsed)
    {
        MoveToTargets(elapsed);
        mLeftTime -= elapsed;
    }

    protected override Vector3 GetTargetPosition(int position, Transform place) => new(Values[0], Values[1], Values[2]);
}

namespace Proj_pavik;

/// <summary>Moves each enemy of a team in a direction that depends on where the enemy is turned.</summary>
public sealed class LocalDirectionMove : LocalPosMove
{
    protected override Vector3 GetTargetPosition(int position, Transform place)
        => place.LocalPosition + Vector3.Transform(base.GetTargetPosition(position, place), Rotations.AboutZ(place.LocalEulerAngles.Z));
}

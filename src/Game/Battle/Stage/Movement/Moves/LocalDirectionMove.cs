namespace Proj_pavik;

/// <summary>Moves each place along its own heading.</summary>
public sealed class LocalDirectionMove : LocalPosMove
{
    protected override Vector3 TargetOf(int position, Transform place)
        => place.LocalPosition + Vector3.Transform(base.TargetOf(position, place), Rotations.AboutZ(place.LocalEulerAngles.Z));
}

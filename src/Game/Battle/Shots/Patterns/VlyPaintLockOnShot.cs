namespace Proj_pavik;

/// <summary>Like <see cref="VlyPaintShot"/>, but the picture flies to the target.</summary>
public sealed class VlyPaintLockOnShot : VlyPaintShot
{
    public override bool lockOnShot => true;
}

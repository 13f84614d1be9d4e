namespace Proj_pavik;

/// <summary>Such a picture on its way to the target.</summary>
public sealed class VlyPaintLockOnShot : VlyPaintShot
{
    public override bool lockOnShot => true;
}

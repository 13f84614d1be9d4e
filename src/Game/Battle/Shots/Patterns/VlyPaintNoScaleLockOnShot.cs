namespace Proj_pavik;

/// <summary>Such a picture turned to the target.</summary>
public sealed class VlyPaintNoScaleLockOnShot : VlyPaintNoScaleShot
{
    public override bool lockOnShot => true;
}

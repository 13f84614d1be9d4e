namespace Proj_pavik;

/// <summary>Like <see cref="VlyPaintNoScaleShot"/>, but the picture is turned to the target and flies there.</summary>
public sealed class VlyPaintNoScaleLockOnShot : VlyPaintNoScaleShot
{
    public override bool lockOnShot => true;
}

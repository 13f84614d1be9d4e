namespace Proj_pavik;

/// <summary>Grows or shrinks.</summary>
public sealed class VlyBullet_Scale : VlyBullet
{
    public Curve animationCurve = new();
}

namespace Proj_pavik;

/// <summary>Fades in and out, and strikes only while it is seen.</summary>
public sealed class VlyBullet_Phantom : VlyBullet
{
    /// <summary>How visible it is.</summary>
    public Curve ShowCurve = new();
}

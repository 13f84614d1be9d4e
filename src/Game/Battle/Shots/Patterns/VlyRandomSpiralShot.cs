namespace Proj_pavik;

/// <summary>A spiral that scatters.</summary>
public sealed class VlyRandomSpiralShot : VlyBaseShot
{
    public override void Shot() { }
}

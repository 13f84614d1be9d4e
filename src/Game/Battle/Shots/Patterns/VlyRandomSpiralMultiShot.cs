namespace Proj_pavik;

/// <summary>Several spirals that scatter.</summary>
public sealed class VlyRandomSpiralMultiShot : VlyBaseShot
{
    public override void Shot() { }
}

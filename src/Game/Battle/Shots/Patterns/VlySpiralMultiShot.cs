namespace Proj_pavik;

/// <summary>Several spirals.</summary>
public sealed class VlySpiralMultiShot : VlyBaseShot
{
    public override void Shot() { }
}

namespace Proj_pavik;

/// <summary>Several spirals of fans.</summary>
public sealed class VlySpiralMultiNwayShot : VlyBaseShot
{
    public override void Shot() { }
}

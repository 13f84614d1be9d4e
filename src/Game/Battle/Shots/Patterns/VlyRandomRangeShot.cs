namespace Proj_pavik;

/// <summary>Bullets that begin anywhere around the weapon.</summary>
public sealed class VlyRandomRangeShot : VlyBaseShot
{
    public override void Shot() { }
}

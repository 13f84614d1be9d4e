namespace Proj_pavik;

/// <summary>Bullets that begin anywhere around a place in the field.</summary>
public sealed class VlyRandomInWorldShot : VlyBaseShot
{
    public override void Shot() { }
}

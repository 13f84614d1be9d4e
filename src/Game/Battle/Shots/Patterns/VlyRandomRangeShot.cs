namespace Proj_pavik;

/// <summary>Bullets that begin anywhere around the weapon.</summary>
public sealed class VlyRandomRangeShot : RandomPositionShot
{
    protected override Vector3 AreaCenter => Transform.Position;
}

namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlyNewLaserLockOnShot"/>.</summary>
public sealed class Set_LaserLockOnShot() : LaserSettings<VlyNewLaserLockOnShot>(5)
{
    protected override bool TakesSound => false;
}

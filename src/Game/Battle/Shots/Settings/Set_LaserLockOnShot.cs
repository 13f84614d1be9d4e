namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlyNewLaserLockOnShot"/>.</summary>
public sealed class Set_LaserLockOnShot() : LaserConfigurator<VlyNewLaserLockOnShot>(5)
{
    protected override bool UsesRowSound => false;
}

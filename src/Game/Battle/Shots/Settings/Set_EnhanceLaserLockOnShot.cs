namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlyEnhanceLaserLockOnShot"/>.</summary>
public sealed class Set_EnhanceLaserLockOnShot() : LaserConfigurator<VlyEnhanceLaserLockOnShot>(6);

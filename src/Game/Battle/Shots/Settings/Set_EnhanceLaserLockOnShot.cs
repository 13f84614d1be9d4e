namespace Proj_pavik;

/// <summary>Sets a <see cref="VlyEnhanceLaserLockOnShot"/>.</summary>
public sealed class Set_EnhanceLaserLockOnShot() : LaserSettings<VlyEnhanceLaserLockOnShot>(6);

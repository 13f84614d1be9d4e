namespace Proj_pavik;

/// <summary>Sets a <see cref="VlyEnhanceLaserShot"/>.</summary>
public sealed class EnhanceLaserSet() : LaserSettings<VlyEnhanceLaserShot>(3);

namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlyEnhanceLaserShot"/>.</summary>
public sealed class EnhanceLaserSet() : LaserConfigurator<VlyEnhanceLaserShot>(3);

namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlyPenetrateLaserShot"/>.</summary>
public sealed class PenetrateLaserSet() : LaserConfigurator<VlyPenetrateLaserShot>(3);

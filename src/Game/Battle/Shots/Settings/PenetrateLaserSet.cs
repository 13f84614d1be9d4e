namespace Proj_pavik;

/// <summary>Sets a <see cref="VlyPenetrateLaserShot"/>.</summary>
public sealed class PenetrateLaserSet() : LaserSettings<VlyPenetrateLaserShot>(3);

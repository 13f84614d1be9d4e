namespace Proj_pavik;

/// <summary>Sets a <see cref="VlyCurvedLaserShot"/>.</summary>
public sealed class CurvedLaserSet() : LaserSettings<VlyCurvedLaserShot>(6);

namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlyCurvedLaserShot"/>.</summary>
public sealed class CurvedLaserSet() : LaserConfigurator<VlyCurvedLaserShot>(6);

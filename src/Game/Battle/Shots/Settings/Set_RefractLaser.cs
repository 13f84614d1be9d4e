namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlyRefractLaserShot"/>.</summary>
public sealed class Set_RefractLaser() : LaserConfigurator<VlyRefractLaserShot>(5);

namespace Proj_pavik;

/// <summary>Sets a <see cref="VlyRefractLaserShot"/>.</summary>
public sealed class Set_RefractLaser() : LaserSettings<VlyRefractLaserShot>(5);

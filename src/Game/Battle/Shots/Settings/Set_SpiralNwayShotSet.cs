namespace Proj_pavik;

/// <summary>Sets a <see cref="VlySpiralNwayShot"/>.</summary>
public sealed class Set_SpiralNwayShotSet : SetShotBase;

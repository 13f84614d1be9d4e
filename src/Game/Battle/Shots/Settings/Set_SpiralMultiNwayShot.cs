namespace Proj_pavik;

/// <summary>Sets a <see cref="VlySpiralMultiNwayShot"/>.</summary>
public sealed class Set_SpiralMultiNwayShot : SetShotBase;

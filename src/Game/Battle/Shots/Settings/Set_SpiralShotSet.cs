namespace Proj_pavik;

/// <summary>Sets a <see cref="VlySpiralShot"/>.</summary>
public sealed class Set_SpiralShotSet : SetShotBase;

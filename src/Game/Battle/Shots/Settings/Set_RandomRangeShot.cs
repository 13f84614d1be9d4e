namespace Proj_pavik;

/// <summary>Sets a <see cref="VlyRandomRangeShot"/>.</summary>
public sealed class Set_RandomRangeShot : SetShotBase;

namespace Proj_pavik;

/// <summary>Sets a <see cref="VlyRandomSpiralMultiShot"/>.</summary>
public sealed class Set_RandomSpiralMutiShot : SetShotBase;

namespace Proj_pavik;

/// <summary>Sets a <see cref="VlyRandomInWorldShot"/>.</summary>
public sealed class Set_RandomInWorldShot : SetShotBase;

namespace Proj_pavik;

/// <summary>Sets a <see cref="VlyRandomLockOnShot"/>.</summary>
public sealed class Set_RandomLockOnShot : SetShotBase;

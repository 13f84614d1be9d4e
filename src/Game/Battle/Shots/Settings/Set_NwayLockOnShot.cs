namespace Proj_pavik;

/// <summary>Sets a <see cref="VlyNwayLockOnShot"/>.</summary>
public sealed class Set_NwayLockOnShot : SetShotBase;

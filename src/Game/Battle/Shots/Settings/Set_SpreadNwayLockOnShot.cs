namespace Proj_pavik;

/// <summary>Sets a <see cref="VlySpreadNwayLockOnShot"/>.</summary>
public sealed class Set_SpreadNwayLockOnShot : SetShotBase;

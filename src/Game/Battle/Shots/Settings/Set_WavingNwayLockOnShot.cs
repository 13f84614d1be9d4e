namespace Proj_pavik;

/// <summary>Sets a <see cref="VlyWavingNwayLockOnShot"/>.</summary>
public sealed class Set_WavingNwayLockOnShot : SetShotBase;

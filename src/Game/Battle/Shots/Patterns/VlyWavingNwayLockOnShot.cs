namespace Proj_pavik;

/// <summary>The same around the target.</summary>
public sealed class VlyWavingNwayLockOnShot : VlyWavingNwayShot;

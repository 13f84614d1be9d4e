namespace Proj_pavik;

/// <summary>The same, aimed.</summary>
public sealed class VlyOverTakeNwayLockOnShot : VlyOverTakeNwayShot;

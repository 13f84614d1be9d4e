namespace Proj_pavik;

/// <summary>Fans that aim.</summary>
public sealed class VlyNwayLockOnShot : VlyNwayShot;

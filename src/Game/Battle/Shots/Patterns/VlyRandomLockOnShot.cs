namespace Proj_pavik;

/// <summary>Bullets at random around the target.</summary>
public sealed class VlyRandomLockOnShot : VlyRandomShot;

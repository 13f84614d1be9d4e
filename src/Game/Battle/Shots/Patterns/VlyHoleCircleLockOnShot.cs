namespace Proj_pavik;

/// <summary>Rings whose gap lies where the target is.</summary>
public sealed class VlyHoleCircleLockOnShot : VlyHoleCircleShot;

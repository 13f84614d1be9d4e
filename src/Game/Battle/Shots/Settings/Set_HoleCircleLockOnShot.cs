namespace Proj_pavik;

/// <summary>Sets a <see cref="VlyHoleCircleLockOnShot"/>.</summary>
public sealed class Set_HoleCircleLockOnShot : SetShotBase;

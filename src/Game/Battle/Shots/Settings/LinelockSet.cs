namespace Proj_pavik;

/// <summary>Sets a <see cref="VlyLinearLockOnShot"/>.</summary>
public sealed class LinelockSet : SetShotBase;

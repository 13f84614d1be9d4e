namespace Proj_pavik;

/// <summary>Sets a <see cref="VlyHomingShot"/>.</summary>
public sealed class Set_HomingShot : SetShotBase;

namespace Proj_pavik;

/// <summary>Sets a <see cref="VlyNLinearShot"/>.</summary>
public sealed class NLineSet : SetShotBase;

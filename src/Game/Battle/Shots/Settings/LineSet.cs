namespace Proj_pavik;

/// <summary>Sets a <see cref="VlyLinearShot"/>.</summary>
public sealed class LineSet : SetShotBase;

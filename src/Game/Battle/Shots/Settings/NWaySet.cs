namespace Proj_pavik;

/// <summary>Sets a <see cref="VlyNwayShot"/>.</summary>
public sealed class NWaySet : SetShotBase;

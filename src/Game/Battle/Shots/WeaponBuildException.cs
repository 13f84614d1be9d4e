namespace Proj_pavik;

/// <summary>Thrown when a weapon cannot be built from its row; the message says why.</summary>
public sealed class WeaponBuildException(string reason) : Exception(reason);

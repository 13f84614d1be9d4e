namespace Proj_pavik;

/// <summary>Why a weapon cannot be built from its row.</summary>
public sealed class WeaponProblem(string reason) : Exception(reason);

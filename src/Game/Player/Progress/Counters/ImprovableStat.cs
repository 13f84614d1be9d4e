namespace Proj_pavik;

/// <summary>
/// Something that the player can improve, such as the level of ships.
/// The functions find the level or star, and the rarity, for an id; they return null if the player doesn't have the ship, wingman or pilot.
/// </summary>
internal sealed record ImprovableStat(DevelopObject OwnerKind, DevelopTarget ImprovementKind, Func<int, int?> FindLevelOrStar, Func<int, int?> FindRarity);

namespace Proj_pavik;

/// <summary>The details of something that the player has done, from which the counters are calculated.</summary>
/// <param name="Id">The id of the item, ship, mission or the like; null if the event has none.</param>
/// <param name="LevelOrStar">The present level or star, if the player has improved a ship, wingman or pilot.</param>
internal readonly record struct PlayEventDetails(int Amount, int? Id, int Rarity = 0, int LevelOrStar = 0);

namespace Proj_pavik;

/// <summary>What a feature wants to be dropped.</summary>
/// <param name="dropMax">No more drops once the player has so many of the item.</param>
public sealed record BattleDropItem(int dropId, int dropItemId, int dropMax, BattleDropType type, BattleMode mode);

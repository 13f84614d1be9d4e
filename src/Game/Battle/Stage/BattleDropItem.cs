namespace Proj_pavik;

/// <summary>An item that a feature outside the battle wants to be dropped.</summary>
/// <param name="dropMax">Once the player has so many of the item, no more of it drops.</param>
public sealed record BattleDropItem(int dropId, int dropItemId, int dropMax, BattleDropType type, BattleMode mode);

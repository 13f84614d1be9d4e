namespace Proj_pavik;

/// <summary>Whether the player can get an item at a place of the game, from the worst answer to the best.</summary>
public enum SourceState
{
    /// <summary>The player can't get the item there, or can't get more of it.</summary>
    Empty,

    /// <summary>The player can't get more of the item there today.</summary>
    UsedUpToday,

    /// <summary>The place's goods change, and the item isn't known to be among them now.</summary>
    NotOfferedNow,

    Available,

    /// <summary>The item is ready there, and only has to be taken.</summary>
    Claimable,
}

namespace Proj_pavik;

/// <summary>The state of one place for treasure boxes; saved as a number.</summary>
public enum TreasureBoxSlotState
{
    /// <summary>The player's military rank is too low for this place.</summary>
    Locked = 0,

    Empty = 1,

    /// <summary>There is a box in the place. It opens when its countdown ends.</summary>
    Opening = 2,

    /// <summary>The box in the place is open, and the player can take its contents.</summary>
    Ready = 3,
}

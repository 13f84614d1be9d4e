namespace Proj_pavik;

/// <summary>What a place for treasure boxes is good for now; the numbers are saved.</summary>
public enum TreasureBoxState
{
    /// <summary>The player's military rank is too low for it.</summary>
    Locked = 0,

    Empty = 1,

    /// <summary>Its box opens when its countdown ends.</summary>
    Opening = 2,

    /// <summary>Its box can be emptied.</summary>
    Ready = 3,
}

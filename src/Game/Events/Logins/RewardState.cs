namespace Proj_pavik;

/// <summary>The state of a reward that the player gets for time or points; saved as a number.</summary>
public enum RewardState
{
    /// <summary>The player hasn't played long enough, or has too few points, for the reward.</summary>
    Locked = 0,

    /// <summary>The player can take the reward.</summary>
    Claimable = 1,

    Claimed = 2,
}

namespace Proj_pavik;

/// <summary>The state of a reward that the player gets for time or points; saved as a number.</summary>
public enum RewardState
{
    /// <summary>The player hasn't played long enough, or has too few points, for the reward.</summary>
    Ahead = 0,

    /// <summary>The player can take the reward.</summary>
    Waiting = 1,

    Taken = 2,
}

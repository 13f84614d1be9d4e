namespace Proj_pavik;

/// <summary>How far a reward is that comes with time or points; saved as a number.</summary>
public enum RewardState
{
    /// <summary>It takes longer.</summary>
    Ahead = 0,

    /// <summary>It can be taken.</summary>
    Waiting = 1,

    Taken = 2,
}

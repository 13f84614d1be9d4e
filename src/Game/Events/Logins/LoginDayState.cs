namespace Proj_pavik;

/// <summary>The state of one day's reward in <see cref="LoginRewardControl"/>; saved as a number.</summary>
public enum LoginDayState
{
    /// <summary>The day has passed, but the player can still get its reward.</summary>
    Missed = 0,

    Today = 1,
    Claimed = 2,
    Upcoming = 3,
}

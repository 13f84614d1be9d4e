namespace Proj_pavik;

/// <summary>How a day of the present week stands with <see cref="LoginRewardControl"/>; saved as a number.</summary>
public enum LoginDayState
{
    /// <summary>It has passed, and can be made up for.</summary>
    Missed = 0,

    Today = 1,
    Taken = 2,
    Ahead = 3,
}

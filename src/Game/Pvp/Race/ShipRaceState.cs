namespace Proj_pavik;

/// <summary>How far the race is. While it only waits to open there is none.</summary>
public enum ShipRaceState
{
    Close = -1,
    WaitOpen = 0,
    WaitJoin = 1,
    Join = 2,

    /// <summary>The player is home and has not taken his reward.</summary>
    Finish = 3,
}

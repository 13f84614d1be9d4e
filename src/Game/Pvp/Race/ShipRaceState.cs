namespace Proj_pavik;

/// <summary>How far the race has come. In the state WaitOpen, there is no race.</summary>
public enum ShipRaceState
{
    Close = -1,
    WaitOpen = 0,
    WaitJoin = 1,
    Join = 2,

    /// <summary>The player has reached the finish, and has not taken the reward yet.</summary>
    Finish = 3,
}

namespace Proj_pavik;

/// <summary>The player's progress in a mission: locked, open, won, or all rewards taken.</summary>
public enum MissionFinishState
{
    IsLock = 0,
    Unlock = 1,
    Pass = 2,

    /// <summary>The player has taken the rewards for all stars of the mission.</summary>
    GetReward = 3,
}

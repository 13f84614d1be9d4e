namespace Proj_pavik;

/// <summary>How far the player is with a mission.</summary>
public enum MissionFinishState
{
    IsLock = 0,
    Unlock = 1,
    Pass = 2,

    /// <summary>Its stars have paid all their rewards.</summary>
    GetReward = 3,
}

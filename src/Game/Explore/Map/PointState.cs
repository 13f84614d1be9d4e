namespace ExploreSystem.Map;

/// <summary>How far the player is with a point of a map.</summary>
public enum PointState
{
    UnDefine = -1,
    Locked = 0,

    /// <summary>Seen, but out of reach.</summary>
    unLock = 1,

    reachable = 10,

    /// <summary>Visited, and open again.</summary>
    repeatable = 20,

    completed = 30,
}

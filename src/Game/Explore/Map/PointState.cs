namespace ExploreSystem.Map;

/// <summary>The state of a point on the map: locked, within reach or completed, for instance.</summary>
public enum PointState
{
    UnDefine = -1,
    Locked = 0,

    /// <summary>The player sees the event of the point, but can't reach it yet.</summary>
    unLock = 1,

    reachable = 10,

    /// <summary>The player has visited the point, and can play its event again.</summary>
    repeatable = 20,

    completed = 30,
}

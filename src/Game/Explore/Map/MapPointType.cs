namespace ExploreSystem.Map;

/// <summary>What stands for the event of a point before events are dealt.</summary>
public enum MapPointType
{
    /// <summary>The last point, which leads to a new map.</summary>
    Refresh = 1,

    Normal = 1000,
}

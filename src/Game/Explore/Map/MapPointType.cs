namespace ExploreSystem.Map;

/// <summary>The numbers that the points of a new map have as the ids of their events, until some of them get other events.</summary>
public enum MapPointType
{
    /// <summary>The last point, which leads to a new map.</summary>
    Refresh = 1,

    Normal = 1000,
}

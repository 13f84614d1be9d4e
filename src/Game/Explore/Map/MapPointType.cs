namespace ExploreSystem.Map;

/// <summary>The kinds of points on a new map. A point has one of these numbers in place of the id of its event until the event has been chosen.</summary>
public enum MapPointType
{
    /// <summary>The last point, which leads to a new map.</summary>
    Refresh = 1,

    Normal = 1000,
}

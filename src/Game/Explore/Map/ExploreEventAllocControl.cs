namespace Proj_pavik;

/// <summary>Tasks that wait on a map of points.</summary>
[StandIn("the map of points")]
public sealed class ExploreEventAllocControl
{
    /// <summary>How many tasks of the group stand on the map.</summary>
    public int GetAllocEventCountByGroupID(int group) => 0;
}

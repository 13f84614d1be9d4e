namespace Proj_pavik;

/// <summary>The main story of each voyage, whose events wait on a map of points.</summary>
[StandIn("the map of points")]
public sealed class ExploreMainMissionControl
{
    /// <summary>-1 when no story goes on.</summary>
    public int GetMainMissionEventID() => -1;
}

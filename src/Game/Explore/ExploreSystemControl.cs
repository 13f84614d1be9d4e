namespace Proj_pavik;

/// <summary>Exploring as a whole.</summary>
[StandIn("explore mode")]
public sealed class ExploreSystemControl : Singleton<ExploreSystemControl>
{
    /// <summary>None as long as nobody can explore.</summary>
    public static ExploreDataFacade? DataFacade => null;

    public void InitModel() { }

    /// <summary>Whether the box that fills with time has no room left.</summary>
    public bool CDBoxIsFull() => false;

    /// <summary>What the event that goes on asks for.</summary>
    public List<UserItemData> GetCollectItems() => [];

    /// <summary>How many events of the group are going on.</summary>
    public int GetOnGoingEvent(int group) => 0;

    /// <summary>How many events of the group stand on the map.</summary>
    public int GetAllocEventCountByGroupID(int group) => 0;
}

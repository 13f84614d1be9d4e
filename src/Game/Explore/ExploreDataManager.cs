namespace Proj_pavik;

/// <summary>What the player has explored.</summary>
[StandIn("explore mode")]
public sealed class ExploreDataManager : Singleton<ExploreDataManager>
{
    private string save = "";

    /// <summary>All of it as one text; an empty one begins anew.</summary>
    public static string ExploreSave
    {
        get => Instance.save;
        set => Instance.save = value;
    }
}

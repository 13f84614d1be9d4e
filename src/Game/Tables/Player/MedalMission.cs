namespace Proj_pavik;

/// <summary>A mission of one season of the season pass. The id is the season times 1000, plus the number of the mission.</summary>
/// <remarks>Nothing reads type.</remarks>
public sealed class MedalMission : ConfigRow
{
    /// <summary>The mission that must be complete before this one is shown; 0 for none.</summary>
    public int nextid;

    /// <summary>The key of a localised text.</summary>
    public string missionDes = "";

    /// <summary>The name of the counter that measures the progress.</summary>
    public string key = "";

    public int progress;
    public int type;

    /// <summary>Pairs of item id and count.</summary>
    public int[] reward = [];

    public string icon = "";
}

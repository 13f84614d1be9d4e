namespace Proj_pavik;

/// <summary>One chapter of the campaign, shown as a planet.</summary>
public sealed class Chapter : ConfigRow
{
    /// <summary>The key of a localised text.</summary>
    public string chapterName = "";

    /// <summary>The planet's picture, below "planets/".</summary>
    public string plant = "";

    /// <summary>The ids of the normal missions, in the order of play. The hard version of each has the id plus 100, the nightmare version plus 200.</summary>
    public int[] Missions = [];

    /// <summary>The highest level that ships can have while this is the last chapter that the player has reached.</summary>
    public int MaxLevel;
}

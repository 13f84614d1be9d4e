namespace Proj_pavik;

/// <summary>One chapter of the campaign, shown as a planet.</summary>
public sealed class Chapter : ConfigRow
{
    /// <summary>A text's key.</summary>
    public string chapterName = "";

    /// <summary>The planet's picture, below "planets/".</summary>
    public string plant = "";

    /// <summary>In the order of play; 100 more is the hard version, 200 more the nightmare.</summary>
    public int[] Missions = [];

    /// <summary>The highest level of a ship while this is the player's furthest chapter.</summary>
    public int MaxLevel;
}

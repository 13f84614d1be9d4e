namespace Proj_pavik;

/// <summary>A reward for players who have updated the game to a newer version.</summary>
public sealed class VersionReward : ConfigRow
{
    /// <summary>The version of the game from which on the reward is given.</summary>
    public int versionID;

    /// <summary>The latest version with which the player may have started to play. Players who have started later don't get the reward.</summary>
    public int playerVersion;

    public string Des = "";

    /// <summary>Pairs of item id and count.</summary>
    public int[] rewards = [];

    /// <summary>Old items that the game exchanges for new ones: groups of the old item, its count, the new item and its count.</summary>
    public int[] trans = [];
}

namespace Proj_pavik;

/// <summary>A step of one of two tracks of rewards: one for watching advertisements, and one for payments.</summary>
/// <remarks>Nothing reads LevelRewardID, packType and color.</remarks>
public sealed class PackStepRwd : ConfigRow
{
    /// <summary>The next step of the same track; -1 for the last one.</summary>
    public int nextID;

    public int LevelRewardID;

    /// <summary>The row that the window shows as the final reward of the track. The game reads this only from the first step of a track.</summary>
    public int FinalRewardID;

    public int packType;

    /// <summary>The track: 0 for advertisements, 1 for payments.</summary>
    public int switchtype;

    public string color = "";

    /// <summary>The name of the counter for watched advertisements.</summary>
    public string key = "";

    /// <summary>The number that the player must reach; it rises from step to step.</summary>
    public int progress;

    /// <summary>The total sum that the player must have paid for the step, in cents. It is used in all languages except simplified Chinese.</summary>
    public int progressUSA;

    /// <summary>Pairs of item id and count; the first is the main one.</summary>
    public int[] reward = [];
}

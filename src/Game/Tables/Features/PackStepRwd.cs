namespace Proj_pavik;

/// <summary>A step of one of two tracks of rewards, for advertisements watched and for payments.</summary>
/// <remarks>Nothing reads LevelRewardID, packType and color.</remarks>
public sealed class PackStepRwd : ConfigRow
{
    /// <summary>The track's next step; -1 in the last.</summary>
    public int nextID;

    public int LevelRewardID;

    /// <summary>In a track's first step, the row that is shown as its final reward.</summary>
    public int FinalRewardID;

    public int packType;

    /// <summary>The track: 0 for advertisements, 1 for payments.</summary>
    public int switchtype;

    public string color = "";

    /// <summary>The play counter of advertisements watched.</summary>
    public string key = "";

    /// <summary>The goal; more from step to step of a track.</summary>
    public int progress;

    /// <summary>The goal of payments outside of simplified Chinese, in hundredths.</summary>
    public int progressUSA;

    /// <summary>Item and count, in turn; the first is the main one.</summary>
    public int[] reward = [];
}

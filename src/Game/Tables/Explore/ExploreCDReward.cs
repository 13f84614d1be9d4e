namespace Proj_pavik;

/// <summary>Something that an event promises for later.</summary>
public sealed class ExploreCDReward : ConfigRow
{
    /// <summary>An event draws one of its group.</summary>
    public int groupid;

    /// <summary>A text's key.</summary>
    public string desc = "";

    /// <summary>Seconds to wait.</summary>
    public int cdTime;

    /// <summary>The <see cref="ExNPC"/> who promises it.</summary>
    public int npcId;

    /// <summary>A text's key; empty for no tip.</summary>
    public string tip = "";

    /// <summary>The drop pools, of which each brings one item.</summary>
    public int[] rewards = [];
}

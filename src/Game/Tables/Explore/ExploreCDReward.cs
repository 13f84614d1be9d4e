namespace Proj_pavik;

/// <summary>A timed box: a reward that an event promises, and that the player gets after some time.</summary>
public sealed class ExploreCDReward : ConfigRow
{
    /// <summary>The group to which the reward belongs. An event names a group, and the game draws one reward of this group.</summary>
    public int groupid;

    /// <summary>The key of a localised text.</summary>
    public string desc = "";

    /// <summary>The seconds until the player gets the reward.</summary>
    public int cdTime;

    /// <summary>The character who promises the reward, a row of <see cref="ExNPC"/>.</summary>
    public int npcId;

    /// <summary>An additional hint for the player, as the key of a localised text; empty for none.</summary>
    public string tip = "";

    /// <summary>The drop pools for the reward; one item is drawn from each.</summary>
    public int[] rewards = [];
}

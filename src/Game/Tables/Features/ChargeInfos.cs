namespace Proj_pavik;

/// <summary>An offer that costs money. All of these offers are in the same window.</summary>
/// <remarks>Nothing reads its columns.</remarks>
public sealed class ChargeInfos : ConfigRow
{
    /// <summary>The page of the window: 0 for a permanent privilege, 1 for items, 2 for the first purchase.</summary>
    public int packType;

    /// <summary>The key of a localised text.</summary>
    public string packName = "";

    public string icon = "";

    /// <summary>What the player gets: pairs of item id and count. The window shows only the first item.</summary>
    public int[] reward = [];

    /// <summary>The product of the store with which the player buys the offer.</summary>
    public int pId;

    /// <summary>The key of a text that is shown beside the price.</summary>
    public string price = "";

    /// <summary>The discount that is shown, in percent.</summary>
    public int discount;

    /// <summary>The mission that the player must have won.</summary>
    public int unlockMission;
}

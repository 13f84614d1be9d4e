namespace Proj_pavik;

/// <summary>An item that may drop.</summary>
public struct ItemDropInfo(int itemID, int itemNum, int weight)
{
    public int ItemID = itemID;
    public int ItemNum = itemNum;

    /// <summary>The chance that the item drops, out of 10000.</summary>
    public int Weight = weight;
}

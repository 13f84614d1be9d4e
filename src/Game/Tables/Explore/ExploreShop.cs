namespace Proj_pavik;

/// <summary>An item that the honour shop of the explore mode can offer.</summary>
public sealed class ExploreShop : ConfigRow
{
    public int sTRItemID;
    public int goodsNum;

    /// <summary>The weight with which the game draws the item, among all items for the same place in the shop.</summary>
    public int goodsWeight;

    /// <summary>The normal price. On some voyages, the player gets a discount (<see cref="ExChapter.discount"/>).</summary>
    public int goodsPrice;

    /// <summary>The place in the shop at which the item can appear, from 1 to 6.</summary>
    public int goodsType;

    /// <summary>The item with which the player pays.</summary>
    public int purchaseType;

    /// <summary>The first voyage on which the item is sold.</summary>
    public int minVideo;

    /// <summary>The mission that the player must have won before the item is sold; 0 for none.</summary>
    public int MissionId;
}

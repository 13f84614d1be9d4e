namespace Proj_pavik;

/// <summary>Something that the honour shop may offer.</summary>
public sealed class ExploreShop : ConfigRow
{
    public int sTRItemID;
    public int goodsNum;

    /// <summary>How likely it is the one of its place.</summary>
    public int goodsWeight;

    /// <summary>Before the voyage's discount.</summary>
    public int goodsPrice;

    /// <summary>Its place in the shop, 1 to 6.</summary>
    public int goodsType;

    /// <summary>The item that pays for it.</summary>
    public int purchaseType;

    /// <summary>The first voyage on which it is sold.</summary>
    public int minVideo;

    /// <summary>The mission that has to be won before it is sold; 0 for none.</summary>
    public int MissionId;
}

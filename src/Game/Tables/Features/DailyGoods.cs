namespace Proj_pavik;

/// <summary>An item that the shop can offer, either as one of the goods that change each day or at a fixed place in the strip of offers.</summary>
/// <remarks>Nothing reads sTRItemName.</remarks>
public sealed class DailyGoods : ConfigRow
{
    private const int NoUpperLimit = -1;
    private const int VideoPurchaseType = 1003;

    public int sTRItemID;

    /// <summary>The name of the item, for people who edit the table.</summary>
    public string sTRItemName = "";

    public int goodsNum;

    /// <summary>The weight with which the item is drawn.</summary>
    public int goodsWeight;

    public int minLimit;
    public int maxLimit;
    public int minVideo;
    public int maxVideo;

    /// <summary>The item with which the player pays; 1003 stands for watching a video.</summary>
    public int purchaseType;

    /// <summary>For the badge alone: how many tenths of the full price the player still pays. <see cref="goodsPrice"/> is already reduced.</summary>
    public int discount;

    public int goodsPrice;

    /// <summary>Whether the player can still buy the goods: 0 if they are sold. The shop sets this value itself; the value in the table isn't used.</summary>
    public int goodsState;

    /// <summary>The type: the shop draws some goods of each type every day. For goods in the strip of offers, this is their place, from 1 on.</summary>
    public int goodsType;

    /// <summary>0 for goods that are drawn for a day, 1 for goods in the strip of offers.</summary>
    public int belongTo;

    /// <summary>The price that buttons show and the player pays, unless the goods are for watching a video.</summary>
    public UserItemData Price => new(purchaseType, goodsPrice);

    public bool IsPaidByVideo => purchaseType == VideoPurchaseType;

    /// <summary>Returns whether the goods can be drawn for a player who has come to this mission.</summary>
    public bool SuitsMission(int missionId) => IsWithin(missionId, minLimit, maxLimit);

    /// <summary>Returns whether the strip of offers shows the goods to a player who has watched this number of videos.</summary>
    public bool SuitsVideoCount(int watched) => IsWithin(watched, minVideo, maxVideo);

    private static bool IsWithin(int value, int least, int most) => value >= least && (value <= most || most == NoUpperLimit);
}

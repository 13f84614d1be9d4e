namespace Proj_pavik;

/// <summary>Something that the shop can offer: drawn for a day, or at a fixed place of the strip of offers.</summary>
/// <remarks>Nothing reads sTRItemName.</remarks>
public sealed class DailyGoods : ConfigRow
{
    private const int NoEnd = -1;
    private const int Video = 1003;

    public int sTRItemID;

    /// <summary>For those who edit the table.</summary>
    public string sTRItemName = "";

    public int goodsNum;

    /// <summary>Makes it likelier to be drawn.</summary>
    public int goodsWeight;

    public int minLimit;
    public int maxLimit;
    public int minVideo;
    public int maxVideo;

    /// <summary>The item that is paid with; 1003 is a video.</summary>
    public int purchaseType;

    /// <summary>How many tenths of the full price <see cref="goodsPrice"/> is: for the badge alone, it takes nothing off.</summary>
    public int discount;

    public int goodsPrice;

    /// <summary>0 once it is bought; the shop's own, whatever the table says.</summary>
    public int goodsState;

    /// <summary>The sort that a draw takes some of, or the place in the strip, from 1.</summary>
    public int goodsType;

    /// <summary>0 is drawn for a day, 1 stands in the strip of offers.</summary>
    public int belongTo;

    /// <summary>What buttons show and a purchase takes, unless a video is the price.</summary>
    public UserItemData Price => new(purchaseType, goodsPrice);

    public bool IsForVideo => purchaseType == Video;

    /// <summary>Whether it can be drawn for a player whose last mission is this.</summary>
    public bool SuitsMission(int missionId) => IsWithin(missionId, minLimit, maxLimit);

    /// <summary>Whether the strip has it for a player who has watched so many videos.</summary>
    public bool SuitsVideos(int watched) => IsWithin(watched, minVideo, maxVideo);

    private static bool IsWithin(int value, int least, int most) => value >= least && (value <= most || most == NoEnd);
}

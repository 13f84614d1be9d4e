namespace Proj_pavik;

/// <summary>A pack that is offered for a limited time after something the player did.</summary>
/// <remarks>Nothing reads ScoreTips, JumpId and offPrice.</remarks>
public sealed class LTConditionReward : ConfigRow
{
    /// <summary>What the statistics call it.</summary>
    public string mark = "";

    /// <summary>A text's key, as are the next two.</summary>
    public string name = "";

    public string topic = "";
    public string desc = "";

    /// <summary>Packs of one group share a window; 1 holds those with ships.</summary>
    public int groupID;

    /// <summary>All of them must hold.</summary>
    public Determine[] Determines = [];

    /// <summary>Another pack that comes with this one; 0 for none.</summary>
    public int togetherID;

    /// <summary>The number of the template that shows what is in it; 11 and 12 are never offered.</summary>
    public int ConUIID;

    public string Sprite = "";

    /// <summary>Purchases are counted anew each day.</summary>
    public bool IsRefresh;

    /// <summary>Purchases that end the offer; 0 never offers it, less than 0 has no end.</summary>
    public int maxCount;

    /// <summary>Seconds in which the window of its group does not come up again.</summary>
    public int OpenCD;

    public int ScoreTips;

    /// <summary>How often a player can be offered it at all.</summary>
    public int maxTimes;

    public string discount = "";

    /// <summary>The product of the store; 0 for an advert.</summary>
    public int price;

    public int JumpId;

    /// <summary>A ship and the stage of its trial flight, or a wingman.</summary>
    public int[] ExtraInfo = [];

    /// <summary>The chance of an offer, out of 9999.</summary>
    public int packWeight;

    /// <summary>Seconds that the offer lasts.</summary>
    public int packAliveTime;

    /// <summary>Item and count, in turn.</summary>
    public int[] packDetail = [];

    /// <summary>What the player does to be offered it.</summary>
    public PlayEvent purchaseType;

    /// <summary>To what or with what it is done; -1 for any.</summary>
    public int purchaseValue1;

    /// <summary>The least value, as a rule; -1 for none.</summary>
    public int purchaseValue2;

    /// <summary>The greatest value; -1 for none.</summary>
    public int purchaseValue3;

    /// <summary>From which to which mission the player may have come; less than 0 for no bound, as in the next two.</summary>
    public int[] MValues = [];

    /// <summary>The least and greatest number of purchases.</summary>
    public int[] PValues = [];

    /// <summary>The least and greatest number of adverts watched.</summary>
    public int[] ADValues = [];

    public string offPrice = "";

    /// <summary>What must have been bought before: product and count, in turn.</summary>
    public int[] PrePurchase = [];

    /// <summary>Only today's purchases count for that.</summary>
    public bool ResetPre;
}

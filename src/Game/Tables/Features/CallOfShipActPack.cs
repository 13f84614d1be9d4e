namespace Proj_pavik;

/// <summary>A pack of the activity that calls for ships; the ids count from 1 on.</summary>
public sealed class CallOfShipActPack : ConfigRow
{
    /// <summary>A text's key.</summary>
    public string PackDes = "";

    /// <summary>The price: 0 for none, 1 with an item and its count, 2 with a product; no other can be bought.</summary>
    public int[] Type = [];

    /// <summary>How long purchases count: 0 for a day, 1 for a week, else as long as the activity.</summary>
    public int LimitType;

    /// <summary>How many times it can be bought in that time.</summary>
    public int DailyCount;

    /// <summary>Item and count, in turn.</summary>
    public int[] rewards = [];
}

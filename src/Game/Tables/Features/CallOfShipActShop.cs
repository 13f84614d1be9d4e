namespace Proj_pavik;

/// <summary>Something that the shop of the activity that calls for ships sells; the ids count from 1 on.</summary>
/// <remarks>Nothing reads sprite and type.</remarks>
public sealed class CallOfShipActShop : ConfigRow
{
    /// <summary>Item and count, in turn; the first is shown.</summary>
    public int[] item = [];

    /// <summary>How many times it can be bought; 0 for no limit.</summary>
    public int LimitCount;

    /// <summary>The price: an item and its count.</summary>
    public int[] Consume = [];

    /// <summary>What it is shown on.</summary>
    public string sprite = "";

    /// <summary>The colour of its count: 1, 2 or any other.</summary>
    public int type;
}

namespace Proj_pavik;

/// <summary>How an item is traded by smugglers; its id is the item's.</summary>
public sealed class SmuggleItemDetail : ConfigRow
{
    /// <summary>The most that a player can hold.</summary>
    public int countLimit;

    /// <summary>In honour.</summary>
    public int standardPrice;

    /// <summary>How far the price can fall, in percent.</summary>
    public int priceLowerLimit;

    /// <summary>How far the price can rise, in percent.</summary>
    public int priceUpperLimit;
}

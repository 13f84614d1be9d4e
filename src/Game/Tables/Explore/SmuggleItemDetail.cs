namespace Proj_pavik;

/// <summary>The price and limits of an item that smugglers trade. The id is that of the item.</summary>
public sealed class SmuggleItemDetail : ConfigRow
{
    /// <summary>The highest number of the item that the player can have at the same time.</summary>
    public int countLimit;

    /// <summary>The normal price, in honour.</summary>
    public int standardPrice;

    /// <summary>How far the price can fall, in percent.</summary>
    public int priceLowerLimit;

    /// <summary>How far the price can rise, in percent.</summary>
    public int priceUpperLimit;
}

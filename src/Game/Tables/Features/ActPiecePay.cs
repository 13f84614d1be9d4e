namespace Proj_pavik;

/// <summary>An offer of the event about one ship (<see cref="ActivityInfo_Piece"/>). The offers open one after another.</summary>
public sealed class ActPiecePay : ConfigRow
{
    /// <summary>What the offer costs: 0 for nothing, 1 for watching an advertisement, 2 for items, 3 for money. No other offer can be taken.</summary>
    public int PurchaseType;

    /// <summary>The price: the id of an item and its count or, for offers that cost money, the product of the store.</summary>
    public int[] PurchaseParam = [];

    /// <summary>The discount that is shown; 0 for none.</summary>
    public int OffCount;

    /// <summary>Pairs of item id and count.</summary>
    public int[] Rewards = [];

    /// <summary>How many times the player can take the offer.</summary>
    public int MaxCount;
}

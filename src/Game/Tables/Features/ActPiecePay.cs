namespace Proj_pavik;

/// <summary>A step of the activity around ship parts that is paid for.</summary>
public sealed class ActPiecePay : ConfigRow
{
    /// <summary>0 free, 1 for watching an advert, 2 for items, 3 for money; no other can be taken.</summary>
    public int PurchaseType;

    /// <summary>The item and its count, or the product.</summary>
    public int[] PurchaseParam = [];

    /// <summary>The discount that is shown; 0 for none.</summary>
    public int OffCount;

    /// <summary>Item and count, in turn.</summary>
    public int[] Rewards = [];

    /// <summary>How many times it can be taken.</summary>
    public int MaxCount;
}

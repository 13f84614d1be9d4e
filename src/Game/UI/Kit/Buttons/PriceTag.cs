namespace Proj_pavik;

/// <summary>One item of a price and how many of it.</summary>
public sealed class PriceTag : Component
{
    private static readonly Color Lacking = Color.FromBytes(255, 138, 156);

    public Image? Icon;
    public Text? Number;

    /// <summary>Also tells how many of them the bag has.</summary>
    public bool ShowsHeld;

    private int held;

    public UserItemData Item { get; private set; }

    /// <summary>Whether the bag holds more or less of it than when it was shown.</summary>
    public bool IsOutdated => UserItemControl.I.GetItemNum(Item.ID) != held;

    /// <returns>Whether the bag has as many.</returns>
    public bool Show(UserItemData item)
    {
        (Item, held) = (item, UserItemControl.I.GetItemNum(item.ID));
        Icon?.SetSpriteAuto(STRItemDictionary.GetParam(item.ID)?.Sprite);
        Number?.Content = ShowsHeld ? HeldCount.Write(item) : Utils_String.GetNumber(item.Num);
        var isPaid = held >= item.Num;
        Number?.Color = isPaid || ShowsHeld ? Color.White : Lacking;
        return isPaid;
    }
}

namespace Proj_pavik;

/// <summary>One item of a price and how many of it.</summary>
public sealed class PriceTag : Component
{
    private static readonly Color Lacking = Color.FromBytes(255, 138, 156);

    public Image? Icon;
    public Text? Number;

    /// <summary>Also tells how many of them the bag has.</summary>
    public bool ShowsHeld;

    public UserItemData Item { get; private set; }

    /// <returns>Whether the bag has as many.</returns>
    public bool Show(UserItemData item)
    {
        Item = item;
        Icon?.SetSpriteAuto(STRItemDictionary.GetParam(item.ID)?.Sprite);
        Number?.Content = ShowsHeld ? HeldCount.Write(item) : Utils_String.GetNumber(item.Num);
        var isPaid = UserItemControl.I.GetItemNum(item.ID) >= item.Num;
        Number?.Color = isPaid || ShowsHeld ? Color.White : Lacking;
        return isPaid;
    }
}

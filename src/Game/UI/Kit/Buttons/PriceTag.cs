namespace Proj_pavik;

/// <summary>Shows one item of a price, with its count.</summary>
public sealed class PriceTag : Component
{
    private static readonly Color UnaffordableColor = Color.FromBytes(255, 138, 156);

    public Image? Icon;
    public Text? CountLabel;

    /// <summary>Whether the tag also shows how many of the item the player has.</summary>
    public bool ShowsOwnedCount;

    private int ownedCount;

    public UserItemData Item { get; private set; }

    /// <summary>Whether the player has more or fewer of the item than when the tag was last updated.</summary>
    public bool IsOutdated => UserItemControl.I.GetItemNum(Item.ID) != ownedCount;

    /// <returns>Whether the player has enough of the item.</returns>
    public bool Show(UserItemData item)
    {
        Item = item;
        ownedCount = UserItemControl.I.GetItemNum(item.ID);
        Icon?.SetSpriteAuto(STRItemDictionary.GetParam(item.ID)?.Sprite);
        CountLabel?.Content = ShowsOwnedCount ? OwnedCountFormatter.Format(item) : Utils_String.GetNumber(item.Num);
        var isPaid = ownedCount >= item.Num;
        CountLabel?.Color = isPaid || ShowsOwnedCount ? Color.White : UnaffordableColor;
        return isPaid;
    }
}

/*
 * Refresh looks up the item's row, asks FindFrame for the rarity and frame of the cell, and fills
 * in the icon, name and description. An id without a row leaves the window as it is.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The window that explains an item. Its argument is the id of the item.</summary>
public sealed class ItemDetalUI : BaseUI
{
    private const float BodyMargin = 40;

    public ItemDetalUI() => UINode = EUINode.UITip;

    public override void Refresh() => Refresh(GetArg<int>(0));

    /// <summary>Shows an item, and makes the window higher by the height of the item's description.</summary>
    public void Refresh(int itemId)
    {
        if (STRItemDictionary.GetParam(itemId) is not { } row)
            return;
        var (rarity, frame) = FindFrame(row);
        Get<KitCell>("Cell").SetRarityAndFrame(rarity, frame);
        Get<Image>("Icon").SetSpriteAuto(row.Sprite, setNativeSize: row.Type == STRItemType.WingMan);
        Get<LocalisedText>("Name").Key = row.Name;
        Get<Text>("Name").Color = ColorConst.GetColorByRare(row.Rate);
        Get<LocalisedText>("Des").Key = row.Des;
        // The description has to be set before this, because its preferred height is measured
        // here. A height of 120 adds 160.
        Get("MessageBody").RectTransform.Height += Get<Text>("Des").PreferredHeight + BodyMargin;
    }

    protected override void Awake()
    {
        Get<Button>("CloseButton").AddClick(CloseSelf);
        Get<Button>("Background").AddClick(CloseSelf);
        BannerADControl.I.TryShowDuringWindow(this);
    }

    /// <summary>
    /// Ships and wingmen take their rarity from their own tables, a ship by way of its star row. If
    /// one of these lookups finds nothing, the case doesn't match, and the item's own rate is used
    /// as for other items.
    /// </summary>
    private static (int Rarity, string Sprite) FindFrame(STRItem row)
    {
        // An item without effects gets a blank one, so that the lookups below never receive null
        // for it.
        var effect = row.ItemEffectArray.FirstOrDefault() ?? new ItemEffect();
        return row.Type switch
        {
            STRItemType.PlayerShip when PlayerShipDictionary.GetParam(ItemEffectInterpreter.GetPlayerShipByEffect(effect)) is { } star
                && ShipShowDataDictionary.GetParam(star.ShipID) is { } ship => (ship.RareColor, StrConst.GetShipItemBg(isShip: true, ship.RareColor)),
            STRItemType.WingMan when WingmanDictionary.GetParam(ItemEffectInterpreter.GetWingmanByEffect(effect)) is { } wingman
                => (wingman.RareColor, StrConst.GetShipItemBg(isShip: false, wingman.RareColor)),
            _ => (row.Rate, StrConst.GetItemBoxNameByRare(row.Rate)),
        };
    }
}

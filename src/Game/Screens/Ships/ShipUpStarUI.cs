/*
 * Lets the player page through the stars of one ship or wingman and buy the one that follows the
 * star they own. PreviewStar sets the displayed star and has MyRefresh redraw the unit, the gains
 * and the price from a StarUpgradePreview. Two stars are at work: the displayed one, which the
 * arrows change, and CurrentStar, which is read afresh from the player's data. Comparing them
 * decides whether the button is hidden, locked or ready. A successful purchase closes the window
 * and passes the unit on to the success screen.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The window in which a ship or wingman gets its next star. Its arguments are the kind (STRItemType) and the row.</summary>
public sealed class ShipUpStarUI : UIOrderBase
{
    /// <summary>
    /// The highest star that still has a next one to compare with, within UserShipData.MaxStars.
    /// </summary>
    private const int LastPreviewStar = UserShipData.MaxStars - 1;
    private const int BaseLineCount = 2;
    private const int ExtraLineCount = 2;
    private const float LineHeight = 80;
    private const float BonusTextHeight = 80;
    private const float BottomMargin = 16;

    private int displayedStar;
    /// <summary>
    /// Kept from the last preview so that OnWakeup can redraw the costs without building a new one.
    /// Empty until a preview has been found.
    /// </summary>
    private int[] price = [];

    public ShipUpStarUI() => InitUIShowState(UIShowState.ShowAll, UIShowState.HideAll);

    private STRItemType Kind => GetArg<STRItemType>(0);

    /// <summary>
    /// Looked up at each read, so its star is up to date after a purchase. Null for a wingman, or
    /// when no ship data is found for the row.
    /// </summary>
    private UserShipData? Ship => Kind == STRItemType.PlayerShip && GetArg<PlayerShip>() is { } row ? PlayerShipControl.I.GetShipData(row.ShipID) : null;

    private Wingman? Wingman => Kind == STRItemType.WingMan ? GetArg<Wingman>() : null;

    private int CurrentStar => Ship?.Star ?? (Wingman is { } wingman ? WingmanControl.I.GetWingmanStar(wingman.id) : 0);

    /// <summary>Compares the star that the player looks at with the next star.</summary>
    public void MyRefresh()
    {
        if (GetStarPreview() is not { } preview)
            return;
        ShowUnit();
        Get<StarItem>("StarImg0").SetStar(displayedStar);
        Get<StarItem>("StarImg1").SetStar(displayedStar + 1);
        ShowAttributeGains(preview);
        Get<Text>("Txt_Skill").Content = LangText.GetText(preview.ChangeTextKey);
        // Has to be set before ShowPrice, which reads the field.
        price = preview.Price;
        // With star 3 owned, star 2 hides the price and the button, star 3 can be bought, and star
        // 4 shows its price with the button locked by ShowPrice.
        Get("OptionPart").SetActive(displayedStar >= CurrentStar);
        Get("btnUpStar").SetActive(displayedStar >= CurrentStar);
        ShowPrice();
    }

    /// <summary>Updates the price, because the player may have got missing items in another window.</summary>
    public override void OnWakeup() => ShowPrice();

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btnBack").AddClick(GoBack);
        Get<Button>("btnUpStar").AddClick(RaiseStar);
        // The arrows wrap around: left from star 1 goes to LastPreviewStar, and right from there
        // returns to 1.
        Get<Button>("Btn_Left").AddClick(() => PreviewStar(displayedStar > 1 ? displayedStar - 1 : LastPreviewStar));
        Get<Button>("Btn_Right").AddClick(() => PreviewStar(displayedStar < LastPreviewStar ? displayedStar + 1 : 1));
        PreviewStar(CurrentStar);
    }

    private void PreviewStar(int star)
    {
        displayedStar = star;
        MyRefresh();
    }

    private StarUpgradePreview? GetStarPreview()
    {
        if (Ship is { } ship)
            return StarUpgradePreview.OfShip(ship.ShipID, displayedStar);
        return Wingman is { } wingman ? StarUpgradePreview.OfWingman(wingman.id, displayedStar) : null;
    }

    private void ShowUnit()
    {
        if (Ship is { } ship && ship.GetShipShowData() is { } look)
        {
            // The highest level of a ship is asked for without an id, while that of a wingman
            // depends on the wingman.
            ShowUnit(look.name, look.Rare, ship.Level, PlayDataManager.Instance.GetShipMaxLevel());
            Get<LargeDrawing>("ShipImage").Show(look, displayedStar);
        }
        else if (Wingman is { } wingman)
        {
            ShowUnit(wingman.Name, wingman.Rare, WingmanControl.I.GetWingmanLevel(wingman.id), WingmanControl.I.LevelMax(wingman.id));
            Get<LargeDrawing>("ShipImage").Show(wingman, displayedStar);
        }
    }

    private void ShowUnit(string name, int rare, int level, int highestLevel)
    {
        Get<LocalisedText>("ShipNameText").Key = name;
        Get<Image>("RareImg").SetSpriteAuto(StrConst.GetShipRare(rare));
        Get<Text>("LevelText").Content = $"{level}/{highestLevel}";
    }

    private void ShowAttributeGains(StarUpgradePreview preview)
    {
        for (var i = 0; i < BaseLineCount + ExtraLineCount; i++)
        {
            var line = Get<PropertiesShowItem>($"PropertiesShowItem{i}");
            line.SceneObject.SetActive(i < preview.AttributeComparisons.Length);
            if (i < preview.AttributeComparisons.Length)
                line.SetAttribute(preview.AttributeComparisons[i].Kind, preview.AttributeComparisons[i].Now, preview.AttributeComparisons[i].Next);
        }

        // The level cap has a line of its own and sets the texts directly, because it is no
        // attribute with an EquipmentEnum kind to pass to SetAttribute.
        var levels = Get<PropertiesShowItem>("PropertiesShowItem4");
        levels.SceneObject.SetActive(preview.LevelCapComparison is not null);
        if (preview.LevelCapComparison is { } caps)
        {
            levels.text.Content = LangText.GetText("dengjishangxian");
            levels.text3!.Content = $"{caps.Now}";
            levels.text2!.Content = $"{caps.Next}";
        }

        // Three comparisons and a level cap make 4 lines, so 320. The background then gets 400
        // with a bonus text below, or 336 with only the margin.
        var height = LineHeight * (preview.AttributeComparisons.Length + (preview.LevelCapComparison is null ? 0 : 1));
        Get("RectProp").RectTransform.Height = height;
        Get("RectBg").RectTransform.Height = height + (preview.ChangeTextKey.Length > 0 ? BonusTextHeight : BottomMargin);
    }

    private void ShowPrice()
    {
        OwnedCountFormatter.ShowOrHidePriceItem(price, 0, Get<KitCell>("Upgrade1Icon"), Get<Text>("Upgrade1Text"));
        OwnedCountFormatter.ShowOrHidePriceItem(price, 1, Get<KitCell>("Upgrade2Icon"), Get<Text>("Upgrade2Text"));
        // A price starts with an item id and the amount needed; a shorter one leaves name and bar
        // untouched. The cast keeps the fraction, so 30 owned of 40 gives 0.75, and Math.Max
        // prevents a division by zero.
        if (price is [var item, var needed, ..])
        {
            Get<Text>("Txt_ItemName").Content = LangText.GetText(STRItemDictionary.GetParam(item)?.Name);
            Get<KitBar>("jindu").Show((float)UserItemControl.I.GetItemNum(item) / Math.Max(1, needed));
        }

        var button = Get<KitButton>("btnUpStar");
        var canPay = UserItemControl.I.IsItemEnough(price);
        if (displayedStar == CurrentStar)
        {
            button.UnlockAndSetLook(canPay ? ButtonLook.Go : ButtonLook.Plain);
            button.SetText(LangText.GetText(canPay ? "jinjie" : "ExGoodsName23"));
        }
        else
        {
            button.Lock(LangText.GetFormat("UpStar_Earlier", displayedStar));
        }
    }

    // The player can buy only the next star, and may be looking at another one.
    private void RaiseStar()
    {
        if (displayedStar != CurrentStar)
            return;
        // Taken before the purchase and before the window closes, because the message below needs
        // them after both. The ship's row is therefore the one of the star before the raise.
        var kind = Kind;
        var ship = Ship?.GetPlayerShip();
        var wingman = Wingman;
        // If there is neither a ship nor a wingman, this is false and the window stays open.
        var isRaised = ship is not null ? PlayerShipControl.I.UpStarShip(ship) : wingman is not null && WingmanControl.I.UpStar(wingman.id);
        if (!isRaised)
            return;
        CloseSelf();
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.AdvancedSuccessUI, kind, (object?)ship ?? wingman);
    }

    private void GoBack()
    {
        // Read before closing, to choose the page to return to. The wingman page is given the
        // argument 1, the ship page none; for any other kind the window just closes.
        var kind = Kind;
        CloseSelf();
        if (kind == STRItemType.WingMan)
            MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.WingmanCustomUI, 1);
        else if (kind == STRItemType.PlayerShip)
            MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.ShipCustomUI);
    }
}

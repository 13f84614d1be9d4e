namespace Proj_pavik.UI.MainMenu;

/// <summary>The window where a ship or wingman gets its next star, and where the player can see what the other stars bring. Its arguments are the kind (STRItemType) and the row.</summary>
public sealed class ShipUpStarUI : UIOrderBase
{
    private const int LastPreview = UserShipData.MostStars - 1;
    private const int BaseLines = 2;
    private const int ExtraLines = 2;
    private const float LineHeight = 80;
    private const float NewsHeight = 80;
    private const float RoomBelow = 16;

    private int shownStar;
    private int[] price = [];

    public ShipUpStarUI() => InitUIShowState(UIShowState.ShowAll, UIShowState.HideAll);

    private STRItemType Kind => GetArg<STRItemType>(0);

    private UserShipData? Ship => Kind == STRItemType.PlayerShip && GetArg<PlayerShip>() is { } row ? PlayerShipControl.I.GetShipData(row.ShipID) : null;

    private Wingman? Wingman => Kind == STRItemType.WingMan ? GetArg<Wingman>() : null;

    private int CurrentStar => Ship?.Star ?? (Wingman is { } wingman ? WingmanControl.I.GetWingmanStar(wingman.id) : 0);

    /// <summary>Compares the star that the player looks at with the next star.</summary>
    public void MyRefresh()
    {
        if (FindStep() is not { } step)
            return;
        ShowSubject();
        Get<StarItem>("StarImg0").SetStar(shownStar);
        Get<StarItem>("StarImg1").SetStar(shownStar + 1);
        ShowGains(step);
        Get<Text>("Txt_Skill").Content = LangText.GetText(step.News);
        price = step.Price;
        Get("OptionPart").SetActive(shownStar >= CurrentStar);
        Get("btnUpStar").SetActive(shownStar >= CurrentStar);
        ShowPrice();
    }

    /// <summary>Updates the price, because the player may have got missing items in another window.</summary>
    public override void OnWakeup() => ShowPrice();

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btnBack").AddClick(GoBack);
        Get<Button>("btnUpStar").AddClick(RaiseStar);
        Get<Button>("Btn_Left").AddClick(() => Preview(shownStar > 1 ? shownStar - 1 : LastPreview));
        Get<Button>("Btn_Right").AddClick(() => Preview(shownStar < LastPreview ? shownStar + 1 : 1));
        Preview(CurrentStar);
    }

    private void Preview(int star)
    {
        shownStar = star;
        MyRefresh();
    }

    private StarStep? FindStep()
    {
        if (Ship is { } ship)
            return StarStep.OfShip(ship.ShipID, shownStar);
        return Wingman is { } wingman ? StarStep.OfWingman(wingman.id, shownStar) : null;
    }

    private void ShowSubject()
    {
        if (Ship is { } ship && ship.GetShipShowData() is { } look)
        {
            ShowSubject(look.name, look.Rare, ship.Level, PlayDataManager.Instance.GetShipMaxLevel());
            Get<LargeDrawing>("ShipImage").Show(look, shownStar);
        }
        else if (Wingman is { } wingman)
        {
            ShowSubject(wingman.Name, wingman.Rare, WingmanControl.I.GetWingmanLevel(wingman.id), WingmanControl.I.LevelMax(wingman.id));
            Get<LargeDrawing>("ShipImage").Show(wingman, shownStar);
        }
    }

    private void ShowSubject(string name, int rare, int level, int highestLevel)
    {
        Get<KeyedText>("ShipNameText").Key = name;
        Get<Image>("RareImg").SetSpriteAuto(StrConst.GetShipRare(rare));
        Get<Text>("LevelText").Content = $"{level}/{highestLevel}";
    }

    private void ShowGains(StarStep step)
    {
        for (var i = 0; i < BaseLines + ExtraLines; i++)
        {
            var line = Get<PropertiesShowItem>($"PropertiesShowItem{i}");
            line.SceneObject.SetActive(i < step.Gains.Length);
            if (i < step.Gains.Length)
                line.SetAttribute(step.Gains[i].Kind, step.Gains[i].Now, step.Gains[i].Next);
        }

        var levels = Get<PropertiesShowItem>("PropertiesShowItem4");
        levels.SceneObject.SetActive(step.LevelCaps is not null);
        if (step.LevelCaps is { } caps)
        {
            levels.text.Content = LangText.GetText("dengjishangxian");
            levels.text3!.Content = $"{caps.Now}";
            levels.text2!.Content = $"{caps.Next}";
        }

        var height = LineHeight * (step.Gains.Length + (step.LevelCaps is null ? 0 : 1));
        Get("RectProp").RectTransform.Height = height;
        Get("RectBg").RectTransform.Height = height + (step.News.Length > 0 ? NewsHeight : RoomBelow);
    }

    private void ShowPrice()
    {
        HeldCount.Show(price, 0, Get<KitCell>("Upgrade1Icon"), Get<Text>("Upgrade1Text"));
        HeldCount.Show(price, 1, Get<KitCell>("Upgrade2Icon"), Get<Text>("Upgrade2Text"));
        if (price is [var item, var needed, ..])
        {
            Get<Text>("Txt_ItemName").Content = LangText.GetText(STRItemDictionary.GetParam(item)?.Name);
            Get<KitBar>("jindu").Show((float)UserItemControl.I.GetItemNum(item) / Math.Max(1, needed));
        }

        var button = Get<KitButton>("btnUpStar");
        var canPay = UserItemControl.I.IsItemEnough(price);
        if (shownStar == CurrentStar)
        {
            button.Show(canPay ? ButtonLook.Go : ButtonLook.Plain);
            button.SetText(LangText.GetText(canPay ? "jinjie" : "ExGoodsName23"));
        }
        else
        {
            button.Lock(LangText.GetFormat("UpStar_Earlier", shownStar));
        }
    }

    // The player can buy only the next star, and may be looking at another one.
    private void RaiseStar()
    {
        if (shownStar != CurrentStar)
            return;
        var kind = Kind;
        var ship = Ship?.GetPlayerShip();
        var wingman = Wingman;
        var isRaised = ship is not null ? PlayerShipControl.I.UpStarShip(ship) : wingman is not null && WingmanControl.I.UpStar(wingman.id);
        if (!isRaised)
            return;
        CloseSelf();
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.AdvancedSuccessUI, kind, (object?)ship ?? wingman);
    }

    private void GoBack()
    {
        var kind = Kind;
        CloseSelf();
        if (kind == STRItemType.WingMan)
            MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.WingmanCustomUI, 1);
        else if (kind == STRItemType.PlayerShip)
            MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.ShipCustomUI);
    }
}

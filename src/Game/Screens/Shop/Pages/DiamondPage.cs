namespace Proj_pavik.UI.MainMenu;

/// <summary>The page with the free diamonds of the day, and with the offer of the platinum privilege.</summary>
public sealed class DiamondPage : ShopPage
{
    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    public override void Refresh()
    {
        var left = DailyDataControl.I.GetData(StrConst.FreeDiamondLastNum);
        var button = Get<BtnVideo>("Btn_FreeDiamond1");
        button.SetBtnEnable(left > 0);
        // When the player has taken all free diamonds of today, the page shows how many the next day brings.
        button.GiftsPerClick = left > 0 ? left : Constants.FreeDiamondCount;
        Get<KitCell>("Img_Diamond").CountText = $"{Constants.FreeDiamond * button.GiftsPerClick}";
        Get("Txt_FreeLastNum1").SetActive(left == 0 || !button.IsFree);
        Get<Text>("Txt_FreeLastNum1").Content = left > 0 ? LangText.GetFormat("Supply_Left", left) : LangText.GetText("NoMoreFree");
    }

    protected override void Awake()
    {
        if (STRItemDictionary.GetParam(Currency.Diamonds) is { } item)
            Get<KitCell>("Img_Diamond").Show(item.Rate, item.Sprite, "");
        Get<BtnVideo>("Btn_FreeDiamond1").newAddVideoPlayCallBack(StoreControl.I.ClaimFreeDiamonds);
    }
}

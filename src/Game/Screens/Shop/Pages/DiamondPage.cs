namespace Proj_pavik.UI.MainMenu;

/// <summary>Free diamonds, and what else diamonds buy by the week.</summary>
public sealed class DiamondPage : ShopPage
{
    public override void Refresh()
    {
        var left = DailyDataControl.I.GetData(StrConst.FreeDiamondLastNum);
        Get<Text>("Txt_FreeLastNum1").Content = left > 0 ? LangText.GetFormat("Supply_Left", left) : LangText.GetText("NoMoreFree");
        Get<BtnVideo>("Btn_FreeDiamond1").SetBtnEnable(left > 0);
    }

    protected override void Awake()
    {
        if (STRItemDictionary.GetParam(Currency.Diamonds) is { } item)
            Get<KitCell>("Img_Diamond").Show(item.Rate, item.Sprite, $"{ConfigMgr.Instance.constSettingConfig.FreeDiamond}");
        Get<BtnVideo>("Btn_FreeDiamond1").newAddVideoPlayCallBack(StoreControl.I.TakeFreeDiamonds);
    }
}

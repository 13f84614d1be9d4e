namespace Proj_pavik.UI.MainMenu;

/// <summary>Brings more to fly with, for a video. Opened with 0 for energy or 1 for fuel.</summary>
public sealed class EnergyObtainUI : UIOrderBase
{
    private EnergyOffer offer = null!;

    // More than any page with the plus that leads here, so that this one stays below.
    public EnergyObtainUI() => Weight = 120;

    private static DailyDataControl Today => DailyDataControl.I;

    /// <summary>Shows what the player has, and how often there is more today.</summary>
    public void MRefresh()
    {
        var left = Today.GetData(offer.Left);
        Get<Text>("Txt_Num").Content = $"x{offer.Amount}";
        Get<Text>("Txt_LastTime").Content = LangText.GetFormat("dailyLeftTimes", left);
        Get<Text>("Txt_LastEnergy").Content = offer.WriteHeld();
        Get<BtnVideo>("Btn_Video").SetBtnEnable(left > 0);
    }

    public override void OnWakeup()
    {
        base.OnWakeup();
        MRefresh();
    }

    /// <summary>Gives it. What is left of today is counted first, so nothing is given twice.</summary>
    public void OnBtnVideoClick(bool isWatched)
    {
        var left = Today.GetData(offer.Left);
        if (!isWatched || left < 1)
            return;
        Today.SetData(offer.Left, left - 1);
        TempDataManager.Instance.Give([new UserItemData(offer.Item, offer.Amount)], offer.Way);
        if (offer == EnergyOffer.Fuel)
            RedDotCtr.I.NotifyAll(RedDotType.ExploreFuelEnough);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
    }

    public void OnBtnCloseClick() => CloseSelf();

    protected override void Awake()
    {
        base.Awake();
        offer = GetArg<int>(0) == 1 ? EnergyOffer.Fuel : EnergyOffer.Energy;
        Get<Button>("Img_Bg").AddClick(OnBtnCloseClick);
        Get<Button>("Btn_Close").AddClick(OnBtnCloseClick);
        var video = Get<BtnVideo>("Btn_Video");
        video.ResetVideoBtnData(offer.VideoId);
        video.SetLangText(offer.Title);
        video.newAddVideoPlayCallBack(OnBtnVideoClick);
        Get<KeyedText>("Txt_Title").Key = offer.Title;
        Get<KeyedText>("Txt_Tips").Key = offer.Tip;
        var sprite = STRItemDictionary.GetParam(offer.Item)?.Sprite;
        Get<Image>("Img_Energy").SetSpriteAuto(sprite);
        Get<Image>("Img_item").SetSpriteAuto(sprite);
        Get("pavik_eff_energy").SetActive(offer == EnergyOffer.Energy);
        Get("pavik_eff_energy2").SetActive(offer == EnergyOffer.Fuel);
        // What it has given arrives a moment later.
        Hear(MyGlobalEventType.UserData_Change, _ => MRefresh());
        MRefresh();
        BannerADControl.I.Accompany(this);
    }
}

namespace Proj_pavik.UI.MainMenu;

/// <summary>The window where the player gets energy or fuel for watching a video. Its argument is 0 for energy and 1 for fuel.</summary>
public sealed class EnergyObtainUI : UIOrderBase
{
    private EnergyOffer offer = null!;

    // A window closes others of the same or a greater weight. The pages with a plus button for energy or fuel weigh less than this, so they stay open.
    public EnergyObtainUI() => Weight = 120;

    private static DailyDataControl DailyDataControl => DailyDataControl.I;

    /// <summary>Shows how much the player has, and how many more videos the player can watch for it today.</summary>
    public void MRefresh()
    {
        var left = DailyDataControl.GetData(offer.RemainingUsesKey);
        Get<Text>("Txt_Num").Content = $"x{offer.Amount}";
        Get<Text>("Txt_LastTime").Content = LangText.GetFormat("dailyLeftTimes", left);
        Get<Text>("Txt_LastEnergy").Content = offer.GetOwnedText();
        Get<BtnVideo>("Btn_Video").SetBtnEnable(left > 0);
    }

    public override void OnWakeup()
    {
        base.OnWakeup();
        MRefresh();
    }

    /// <summary>Gives the energy or fuel if the video was watched. The use is counted first, so that nothing is given twice.</summary>
    public void OnBtnVideoClick(bool isWatched)
    {
        var left = DailyDataControl.GetData(offer.RemainingUsesKey);
        if (!isWatched || left < 1)
            return;
        DailyDataControl.SetData(offer.RemainingUsesKey, left - 1);
        TempDataManager.Instance.ShowAndGive([new UserItemData(offer.ItemId, offer.Amount)], offer.Reason);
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
        video.SetLangText(offer.TitleKey);
        video.newAddVideoPlayCallBack(OnBtnVideoClick);
        Get<LocalisedText>("Txt_Title").Key = offer.TitleKey;
        Get<LocalisedText>("Txt_Tips").Key = offer.TipKey;
        var sprite = STRItemDictionary.GetParam(offer.ItemId)?.Sprite;
        Get<Image>("Img_Energy").SetSpriteAuto(sprite);
        Get<Image>("Img_item").SetSpriteAuto(sprite);
        Get("pavik_eff_energy").SetActive(offer == EnergyOffer.Energy);
        Get("pavik_eff_energy2").SetActive(offer == EnergyOffer.Fuel);
        // The player receives the items a moment after the video, and only then can the window show the new amount.
        Listen(MyGlobalEventType.UserData_Change, _ => MRefresh());
        MRefresh();
        BannerADControl.I.TryShowDuringWindow(this);
    }
}

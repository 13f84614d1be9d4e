namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows what is in a box for the day's points, and how many points open it. Opened with the id of its <see cref="ActivityLevel"/>.</summary>
public sealed class ActivityLvTipUI : UIOrderBase
{
    public ActivityLvTipUI() => Weight = 180;

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_Close").AddClick(CloseSelf);
        Get<Button>("Background").AddClick(CloseSelf);
        if (ActivityLevelDictionary.GetParam(GetArg<int>(0)) is not { } box)
            return;
        Get<Text>("Txt_Pro").Content = LangText.GetFormat("activityLv", box.activity);
        Cells<BoxRewardItem>("TipDetailContent").Show(VideoGifts.GetDisplayedRewards(TempDataManager.SplitRewards(box.boxReward)));
    }
}

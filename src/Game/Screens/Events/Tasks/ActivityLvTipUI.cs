namespace Proj_pavik.UI.MainMenu;

/// <summary>What a box of the day's points holds, and when it opens. Opened with the id of its <see cref="ActivityLevel"/>.</summary>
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
        Cells<BoxRewardItem>("TipDetailContent").Show(VideoGifts.CountFor(TempDataManager.SplitRewards(box.boxReward)));
    }
}

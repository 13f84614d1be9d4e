namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// Shows what the next level of the season pass brings, and its experience.
/// If the pass has videos instead of a paid track, a video brings experience.
/// </summary>
public sealed class BuyExpUI : UIOrderBase
{
    private const int MaxDailyVideos = 5;

    private readonly BoxRewardItem rewardPreview = new();
    private List<UserItemData> rewards = [];
    private int displayedRewardIndex;

    public BuyExpUI() => Weight = 150;

    private static PassCheckControl PassCheck => PassCheckControl.I;

    private static int ExpPerVideo => ConfigMgr.Instance.constSettingConfig.BattlePassADEXP;

    private static int VideosLeft => DailyDataControl.I.GetData(StrConst.DailyGetExpLeftTimes);

    public override void Refresh()
    {
        rewards = PassCheck.GetRwdLstByLv(PassCheck.CurLv + 1);
        ShowExp();
        ShowVideoButton();
        ChangeDisplayedReward(0);
    }

    public override void OnWakeup() => ShowVideoButton();

    protected override void Awake()
    {
        base.Awake();
        rewardPreview.InstantiateNoNewItem(Get("BoxRewardItem"));
        Get<Button>("BGCloseBtn").AddClick(CloseSelf);
        Get<Button>("btnClose").AddClick(CloseSelf);
        Get<Button>("LeftBtn").AddClick(() => ChangeDisplayedReward(-1));
        Get<Button>("RightBtn").AddClick(() => ChangeDisplayedReward(1));
        Get<BtnVideo>("Btn_Video").newAddVideoPlayCallBack(isWatched =>
        {
            if (!isWatched)
                return;
            DailyDataControl.I.AddData(StrConst.DailyGetExpLeftTimes, -1);
            PassCheck.AddExp(ExpPerVideo);
            CloseSelf();
        });
    }

    private void ShowExp()
    {
        var isMax = PassCheck.IsMaxLevel();
        var needed = isMax ? PassCheck.GetCurLvExp() : PassCheck.GetNextLvNeedExp(PassCheck.CurLv);
        var exp = isMax ? needed : PassCheck.CurExp;
        Get<Text>("ExpTxt").Content = ProgressText.Format(exp, needed);
        Get<KitBar>("Slider").Show((float)exp / needed);
        Get<Text>("LevelTip").Content = isMax ? "MAX" : LangText.GetFormat("buyExpTip1", PassCheck.CurLv + 1);
        Get<Text>("CanUpLevelTip").Content = isMax || !PassCheckControl.IsTrackEarnedByVideos
            ? ""
            : LangText.GetFormat("buyExpTip3", ExpPerVideo, PassCheck.CalExpCanUpLevel(setExp: false, ExpPerVideo));
    }

    private void ShowVideoButton()
    {
        Get<BtnVideo>("Btn_Video").SetVisible(PassCheckControl.IsTrackEarnedByVideos && !PassCheck.IsMaxLevel());
        Get<BtnVideo>("Btn_Video").SetBtnEnable(VideosLeft > 0);
        Get<Text>("Txt_AdCount").Content = PassCheckControl.IsTrackEarnedByVideos ? LangText.GetFormat("dailyAd", VideosLeft, MaxDailyVideos) : "";
    }

    private void ChangeDisplayedReward(int by)
    {
        rewardPreview.gameObject.SetActive(rewards.Count > 0);
        Get("LeftBtn").SetActive(rewards.Count > 1);
        Get("RightBtn").SetActive(rewards.Count > 1);
        if (rewards.Count == 0)
            return;
        displayedRewardIndex = (displayedRewardIndex + by + rewards.Count) % rewards.Count;
        rewardPreview.SetData(rewards[displayedRewardIndex], showName: true);
    }
}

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

    private static PassCheckControl Pass => PassCheckControl.I;

    private static int ExpPerVideo => ConfigMgr.Instance.constSettingConfig.BattlePassADEXP;

    private static int VideosLeft => DailyDataControl.I.GetData(StrConst.DailyGetExpLeftTimes);

    public override void Refresh()
    {
        rewards = Pass.GetRwdLstByLv(Pass.CurLv + 1);
        ShowExp();
        ShowVideo();
        Turn(0);
    }

    public override void OnWakeup() => ShowVideo();

    protected override void Awake()
    {
        base.Awake();
        rewardPreview.InstantiateNoNewItem(Get("BoxRewardItem"));
        Get<Button>("BGCloseBtn").AddClick(CloseSelf);
        Get<Button>("btnClose").AddClick(CloseSelf);
        Get<Button>("LeftBtn").AddClick(() => Turn(-1));
        Get<Button>("RightBtn").AddClick(() => Turn(1));
        Get<BtnVideo>("Btn_Video").newAddVideoPlayCallBack(isWatched =>
        {
            if (!isWatched)
                return;
            DailyDataControl.I.AddData(StrConst.DailyGetExpLeftTimes, -1);
            Pass.AddExp(ExpPerVideo);
            CloseSelf();
        });
    }

    private void ShowExp()
    {
        var isMax = Pass.IsMaxLevel();
        var needed = isMax ? Pass.GetCurLvExp() : Pass.GetNextLvNeedExp(Pass.CurLv);
        var exp = isMax ? needed : Pass.CurExp;
        Get<Text>("ExpTxt").Content = ProgressText.Write(exp, needed);
        Get<KitBar>("Slider").Show((float)exp / needed);
        Get<Text>("LevelTip").Content = isMax ? "MAX" : LangText.GetFormat("buyExpTip1", Pass.CurLv + 1);
        Get<Text>("CanUpLevelTip").Content = isMax || !PassCheckControl.IsTrackEarnedByVideos
            ? ""
            : LangText.GetFormat("buyExpTip3", ExpPerVideo, Pass.CalExpCanUpLevel(setExp: false, ExpPerVideo));
    }

    private void ShowVideo()
    {
        Get<BtnVideo>("Btn_Video").SetVisible(PassCheckControl.IsTrackEarnedByVideos && !Pass.IsMaxLevel());
        Get<BtnVideo>("Btn_Video").SetBtnEnable(VideosLeft > 0);
        Get<Text>("Txt_AdCount").Content = PassCheckControl.IsTrackEarnedByVideos ? LangText.GetFormat("dailyAd", VideosLeft, MaxDailyVideos) : "";
    }

    private void Turn(int by)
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

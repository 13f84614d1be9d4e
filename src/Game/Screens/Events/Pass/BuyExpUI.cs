/*
 * Previews the next level's rewards one at a time and shows the experience towards that level.
 * Refresh loads the reward list first, because the arrows and the preview work on that stored
 * list. A fully watched video uses up one of the day's remaining views, adds experience through
 * PassCheckControl and closes the window.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// Shows what the next level of the season pass brings, and its experience.
/// If the pass has videos instead of a paid track, a video brings experience.
/// </summary>
public sealed class BuyExpUI : UIOrderBase
{
    /// <summary>
    /// Used only as the total in the button's text; the number of views left comes from
    /// DailyDataControl.
    /// </summary>
    private const int MaxDailyVideos = 5;

    private readonly BoxRewardItem rewardPreview = new();
    private List<UserItemData> rewards = [];
    private int displayedRewardIndex;

    public BuyExpUI() => Weight = 150;

    private static PassCheckControl PassCheckControl => PassCheckControl.I;

    private static int ExpPerVideo => ConfigMgr.Instance.constSettingConfig.BattlePassADEXP;

    private static int RemainingVideoCount => DailyDataControl.I.GetData(StrConst.DailyGetExpLeftTimes);

    public override void Refresh()
    {
        rewards = PassCheckControl.GetRwdLstByLv(PassCheckControl.CurLv + 1);
        ShowExp();
        UpdateVideoButton();
        // A step of 0 redraws the preview and fits the kept index into the newly loaded list.
        ChangeDisplayedReward(0);
    }

    public override void OnWakeup() => UpdateVideoButton();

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
            // A video that was not watched to the end costs no view and brings nothing.
            if (!isWatched)
                return;
            DailyDataControl.I.AddData(StrConst.DailyGetExpLeftTimes, -1);
            PassCheckControl.AddExp(ExpPerVideo);
            CloseSelf();
        });
    }

    private void ShowExp()
    {
        // At the top level there is no next level to measure against, so both numbers take the
        // current level's requirement and the bar is full. Below it, 30 of 120 experience fills
        // the bar to 0.25.
        var isMax = PassCheckControl.IsMaxLevel();
        var needed = isMax ? PassCheckControl.GetCurLvExp() : PassCheckControl.GetNextLvNeedExp(PassCheckControl.CurLv);
        var exp = isMax ? needed : PassCheckControl.CurExp;
        Get<Text>("ExpTxt").Content = ProgressFormatter.Format(exp, needed);
        Get<KitBar>("Slider").Show((float)exp / needed);
        Get<Text>("LevelTip").Content = isMax ? "MAX" : LangText.GetFormat("buyExpTip1", PassCheckControl.CurLv + 1);
        Get<Text>("CanUpLevelTip").Content = isMax || !PassCheckControl.IsTrackEarnedByVideos
            ? ""
            : LangText.GetFormat("buyExpTip3", ExpPerVideo, PassCheckControl.CalExpCanUpLevel(setExp: false, ExpPerVideo));
    }

    private void UpdateVideoButton()
    {
        // Visibility depends on the kind of pass and the level, while the daily limit only
        // disables the button, so that players still see it at 0 views left.
        Get<BtnVideo>("Btn_Video").UpdateVisibility(PassCheckControl.IsTrackEarnedByVideos && !PassCheckControl.IsMaxLevel());
        Get<BtnVideo>("Btn_Video").SetBtnEnable(RemainingVideoCount > 0);
        Get<Text>("Txt_AdCount").Content = PassCheckControl.IsTrackEarnedByVideos ? LangText.GetFormat("dailyAd", RemainingVideoCount, MaxDailyVideos) : "";
    }

    private void ChangeDisplayedReward(int by)
    {
        rewardPreview.gameObject.SetActive(rewards.Count > 0);
        Get("LeftBtn").SetActive(rewards.Count > 1);
        Get("RightBtn").SetActive(rewards.Count > 1);
        // Must come before the modulo below, which would divide by zero on an empty list.
        if (rewards.Count == 0)
            return;
        // Adding the count keeps the sum from going negative, so the arrows wrap around. With 3
        // rewards, left from index 0 gives (0 - 1 + 3) % 3 = 2, and right from index 2 gives 6 % 3
        // = 0.
        displayedRewardIndex = (displayedRewardIndex + by + rewards.Count) % rewards.Count;
        rewardPreview.SetData(rewards[displayedRewardIndex], showName: true);
    }
}

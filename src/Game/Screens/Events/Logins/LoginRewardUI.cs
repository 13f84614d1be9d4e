/*
 * Shows a week of login gifts and lets the player claim today's. Awake loads the gifts and day
 * states, then binds the cells that stand in the template and fills them. LoginRewardControl holds
 * the states, and Refresh reads them again through the cells after a claim. Missed days are
 * claimed by the cells themselves.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The login gifts of a week, one for each day. For a video, the player also gets the gift of a day that was missed.</summary>
public sealed class LoginRewardUI : UIOrderBase, IUnclaimedRewardsWindow
{
    private List<RewardInfo> dayCells = [];
    private List<LoginReward> seriesRewards = [];
    /// <summary>
    /// Index from 0 into both dayCells and seriesRewards, so the two lists must keep the same
    /// order.
    /// </summary>
    private int todayIndex;

    public LoginRewardUI() => (Weight, UINode) = (55, EUINode.UIPopup);

    private static LoginRewardControl LoginRewards => LoginRewardControl.I;

    private RewardInfo TodayCell => dayCells[todayIndex];

    public override void Refresh()
    {
        // Exactly one of the two buttons below is shown. TodayCell needs bound cells, so this must
        // not run before Awake has filled dayCells.
        dayCells.ForEach(static day => day.Refresh());
        Get("Btn_Obtain").SetActive(TodayCell.State == LoginDayState.Today);
        Get("Btn_Over").SetActive(TodayCell.State != LoginDayState.Today);
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_Obtain").AddClick(OnBtnObtainClick);
        Get<Button>("Btn_Over").AddClick(OnBtnOverClick);
        Get<Button>("Btn_Close").AddClick(CloseSelf);
        CallOnDestroy(static () => PopUpManager.Instance.CheckPageHide(PopUpEnum.LoginReward));
        BannerADControl.I.TryShowDuringWindow(this);
        // Closes the window when a new day begins, because it still shows the state of the day before.
        Listen(MyGlobalEventType.CD_TimeRefreshFour, _ => CloseSelf());
        // Set when the window opens, whether or not the player claims the gift.
        DailyDataControl.I.SetData(StrConst.TodayRewardsHasShow, 1);
        seriesRewards = LoginRewards.GetRewardsBySeriesID();
        // Also updates the states of the days, so it must run before SetData, which draws each
        // cell from its state.
        todayIndex = LoginRewards.SetLoginRewardStateByTime();
        dayCells = TemplateCellBinder.BindChildren<RewardInfo>(Get("Reward_Content"));
        // Zip stops at the shorter list. The place counts from 0, and the cell shows it as day 1
        // and up.
        foreach (var ((place, day), row) in dayCells.Index().Zip(seriesRewards))
            day.SetData(new UserItemData(row.rewards[0], row.rewards[1]), place);
        // The last day counts as the best gift. Its Data is set by the loop above, so this cannot
        // move before it.
        var best = dayCells[^1].Data;
        Get<LoginShowcase>("Showcase").Show(best.ID, LangText.GetFormat("LoginReward_Best", best.Num, dayCells.Count));
    }

    private void OnBtnOverClick()
        => EasyFunction.ShowMessage(LangText.GetText(TodayCell.State == LoginDayState.Claimed ? "HasObtain" : "CanotObtain"));

    private void OnBtnObtainClick()
    {
        if (TodayCell.State != LoginDayState.Today)
            return;
        PlayDataControl.I.SetData(StrConst.LastLoginIndex, todayIndex);
        LoginRewards.ClaimReward(todayIndex, TodayCell.Data, ItemWay.产出_登录奖励);
        Refresh();
        // Read after the claim, so it includes this gift: for a result of 3, the report below
        // sends 2 and 3.
        var taken = LoginRewards.GetObtainedRewardCount();
        GameStatistics.ReportActivityEvents(
            ReportActivityEvent.ActivitySuccess, ActivityType.LoginReward, "Obtain", $"{seriesRewards[todayIndex].id}", "", "", "");
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivityStart, ActivityType.LoginReward, $"{taken - 1}", $"{taken}", "", "", "");
        // Stays open while a missed day can still be caught up on.
        if (!LoginRewards.CheckCanReissue())
            CloseSelf();
    }
}

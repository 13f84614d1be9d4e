namespace Proj_pavik.UI.MainMenu;

/// <summary>A day of a later week; one that was missed can be made up for.</summary>
public sealed class RewardInfo : LoginDayItem
{
    /// <summary>How the day stands now.</summary>
    public LoginDayState State => Logins.GetState(TargetDay);

    /// <summary>From 0 on.</summary>
    public int TargetDay { get; private set; }

    public UserItemData Data { get; private set; }

    private static LoginRewardControl Logins => LoginRewardControl.I;

    /// <param name="day">From 0 on.</param>
    public void SetData(UserItemData gift, int day)
    {
        (Data, TargetDay) = (gift, day);
        Show(day + 1, gift);
        Get<BtnVideo>("CatchUp").newAddVideoPlayCallBack(Reissue, firstReport: $"{gift.ID}", secondReport: $"{gift.Num}");
        Refresh();
    }

    public override void Refresh()
    {
        ShowState(isLit: State == LoginDayState.Today, isTaken: State == LoginDayState.Taken);
        Get<BtnVideo>("CatchUp").SetShown(State == LoginDayState.Missed);
        // The button stands where the name would.
        foreach (var cell in Cells<BoxRewardItem>("Rewards"))
            cell.SetItemVisible(frame: true, name: !Get("CatchUp").ActiveSelf, count: true, icon: true, iconNode: true);
    }

    private void Reissue(bool isWatched)
    {
        if (!isWatched || State != LoginDayState.Missed)
            return;
        Logins.Take(TargetDay, Data, ItemWay.产出_登录补签);
        Refresh();
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivitySuccess, ActivityType.LoginReward, "Ressiue", $"{Logins.GetRewardsBySeriesID()[TargetDay].id}", "", "", "");
    }
}

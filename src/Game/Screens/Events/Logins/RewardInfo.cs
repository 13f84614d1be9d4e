namespace Proj_pavik.UI.MainMenu;

/// <summary>A day in <see cref="LoginRewardUI"/>, with its gift. If the player has missed the day, a video still brings the gift.</summary>
public sealed class RewardInfo : LoginDayItem
{
    /// <summary>Whether the day is still to come, today, or missed, or its gift is already taken.</summary>
    public LoginDayState State => LoginRewards.GetDayState(TargetDay);

    /// <summary>The index of the day in its week, from 0.</summary>
    public int TargetDay { get; private set; }

    public UserItemData Data { get; private set; }

    private static LoginRewardControl LoginRewards => LoginRewardControl.I;

    /// <param name="day">The index of the day in its week, from 0.</param>
    public void SetData(UserItemData gift, int day)
    {
        Data = gift;
        TargetDay = day;
        Show(day + 1, gift);
        Get<BtnVideo>("CatchUp").newAddVideoPlayCallBack(OnMissedRewardVideoResult, firstReport: $"{gift.ID}", secondReport: $"{gift.Num}");
        Refresh();
    }

    public override void Refresh()
    {
        ShowState(isLit: State == LoginDayState.Today, isTaken: State == LoginDayState.Claimed);
        Get<BtnVideo>("CatchUp").UpdateVisibility(State == LoginDayState.Missed);
        // The button for the video covers the place of the gift's name, so the name is hidden while the button is shown.
        foreach (var cell in Cells<BoxRewardItem>("Rewards"))
            cell.SetItemVisible(frame: true, name: !Get("CatchUp").ActiveSelf, count: true, icon: true, iconNode: true);
    }

    private void OnMissedRewardVideoResult(bool isWatched)
    {
        if (!isWatched || State != LoginDayState.Missed)
            return;
        LoginRewards.ClaimReward(TargetDay, Data, ItemWay.产出_登录补签);
        Refresh();
        GameStatistics.ReportActivityEvents(
            ReportActivityEvent.ActivitySuccess, ActivityType.LoginReward, "Ressiue", $"{LoginRewards.GetRewardsBySeriesID()[TargetDay].id}", "", "", "");
    }
}

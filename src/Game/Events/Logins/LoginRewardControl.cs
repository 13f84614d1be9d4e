namespace Proj_pavik;

/// <summary>A reward for each day of a week, and other ones in the next week. After the last series that one goes on.</summary>
public sealed class LoginRewardControl : RichControlBase<LoginRewardControl>
{
    public const int Days = 7;
    private const int Day = 86_400;
    private const int Week = Days * Day;

    // At four in the morning
    private const int TurnOfDay = 14_400;

    /// <summary>Whether the present week is a later one than the player's first.</summary>
    public bool IsFirstWeekOver => FirstLoginTime > 0 && GetRewardSeriesID() > 1;

    private static PlayDataControl Progress => PlayDataControl.I;

    private static long FirstLoginTime
    {
        get => DailyDataControl.I.GetTimeSpan(StrConst.FirstLoginTime);
        set => DailyDataControl.I.SetTimeSpan(StrConst.FirstLoginTime, value);
    }

    public override void DefaultListener()
    {
        RegListener(MyGlobalEventType.CheckIsOpenLoginReward, _ => CheckIsOpen());
        RegListener(MyGlobalEventType.CD_LoginRewardRefreshTimer_New, _ => BeginWeek());
        SwitchListener(true);
    }

    // Weeks begin with a day, whenever the first one was noted.
    public override void InitAfterLogin()
    {
        if (FirstLoginTime > 0 && FirstLoginTime % Day != 0)
            FirstLoginTime = DateTools.GetZeroToday(FirstLoginTime);
    }

    /// <summary>A new day has begun.</summary>
    public void UIRefresh() => RedDotCtr.I.NotifyAll(RedDotType.Login_Reward);

    /// <summary>The number of the rewards that belong to the present week, from 1 on.</summary>
    public int GetRewardSeriesID()
    {
        var weeks = Math.Max(0, DateTools.GetCurrentTotalSecond_Long() - FirstLoginTime - TurnOfDay) / Week;
        return (int)Math.Min(weeks, LoginRewardDictionary.GetParamList().Count / Days - 1) + 1;
    }

    /// <summary>The rewards of the present week, a row for each day.</summary>
    public List<LoginReward> GetRewardsBySeriesID()
    {
        var series = GetRewardSeriesID();
        var rewards = LoginRewardDictionary.GetParamList().FindAll(row => row.seriesId == series);
        if (rewards.Count < Days)
            Log.Error($"{series} 奖励数量不足");
        return rewards;
    }

    /// <summary>Says of each day of the week how it stands.</summary>
    /// <returns>Today, from 0 on.</returns>
    public int SetLoginRewardStateByTime()
    {
        var left = GetRefreshLeftTime();
        if (left == 0)
            return 0;
        var today = Days - 1 - (int)Math.Clamp(left / Day, 0, Days - 1);
        for (var day = 0; day < Days; day++)
        {
            if (day > today && Progress.GetData(StrConst.LastLoginIndex) < day)
                SetState(day, LoginDayState.Ahead);
            else if (day <= today && GetState(day) != LoginDayState.Taken)
                SetState(day, day == today ? LoginDayState.Today : LoginDayState.Missed);
        }

        return today;
    }

    public LoginDayState GetState(int day) => (LoginDayState)Progress.GetLoginRewardState(day);

    public void SetState(int day, LoginDayState state) => Progress.SetLoginRewardState(day, (int)state);

    public bool CheckCanTakeToday() => GetRefreshLeftTime() > 0 && GetState(SetLoginRewardStateByTime()) == LoginDayState.Today;

    public int GetObtainedRewardCount() => Enumerable.Range(0, Days).Count(day => GetState(day) == LoginDayState.Taken);

    /// <summary>Whether a day has passed whose reward is still there.</summary>
    public bool CheckCanReissue() => Enumerable.Range(0, Days).Any(day => GetState(day) == LoginDayState.Missed);

    /// <summary>Seconds until the next week.</summary>
    public long GetRefreshLeftTime() => CountdownControl.I.GetCountdownTime(MyGlobalEventType.CD_LoginRewardRefreshTimer_New);

    /// <summary>Gives the reward of a day.</summary>
    /// <param name="way">Whether it comes on its day or later.</param>
    public void Take(int day, UserItemData reward, ItemWay way)
    {
        // One that was missed comes for a video, which counts by itself.
        if (GetState(day) == LoginDayState.Today)
            VideoGifts.CountFree();
        SetState(day, LoginDayState.Taken);
        RedDotCtr.I.NotifyAll(RedDotType.Login_Reward);
        TempDataManager.Instance.Give([reward], way);
    }

    private static void BeginWeek()
    {
        Progress.SetData(StrConst.LastLoginIndex, -1);
        for (var day = 0; day < Days; day++)
            Progress.SetLoginRewardState(day, (int)LoginDayState.Missed);
        RedDotCtr.I.NotifyAll(RedDotType.Login_Reward);
    }

    private static void CheckIsOpen()
    {
        if (!HomeControl.CheckJumpUI(UIEnum.LoginRewardUI, showMessage: false))
            return;
        // One that lies ahead comes from a clock that was set wrong, and the second week would wait for it.
        if (FirstLoginTime == 0 || FirstLoginTime > DateTools.GetNowZero() + Day)
            FirstLoginTime = DateTools.GetNowZero();
        var countdowns = CountdownControl.I;
        if (!countdowns.CheckCDExist(MyGlobalEventType.CD_LoginRewardRefreshTimer_New))
            countdowns.RegisterCDData(MyGlobalEventType.CD_LoginRewardRefreshTimer_New, FirstLoginTime + Week + TurnOfDay, MyGlobalEventType.CD_LoginRewardRefreshTimer_New, [], Week);
        if (!countdowns.CheckCDExist(MyGlobalEventType.CD_LoginRewardHasShow))
            countdowns.RegisterCDData(MyGlobalEventType.CD_LoginRewardHasShow, DateTools.GetCurrentTotalSecond_Long(), MyGlobalEventType.CD_LoginRewardHasShow, [], Day);
    }
}

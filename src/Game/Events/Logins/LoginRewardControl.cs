namespace Proj_pavik;

/// <summary>A login reward for each day of a week. Each week has its own series of rewards; the last series repeats.</summary>
public sealed class LoginRewardControl : RichControlBase<LoginRewardControl>
{
    public const int DaysPerWeek = 7;
    private const int SecondsPerDay = 86_400;
    private const int SecondsPerWeek = DaysPerWeek * SecondsPerDay;

    // Four o'clock in the morning, in seconds since midnight
    private const int DayStartSeconds = 14_400;

    /// <summary>Whether the player's first week of login rewards is over.</summary>
    public bool IsFirstWeekOver => FirstLoginTime > 0 && GetRewardSeriesID() > 1;

    private static PlayDataControl PlayDataControl => PlayDataControl.I;

    private static long FirstLoginTime
    {
        get => DailyDataControl.I.GetTimeSpan(StrConst.FirstLoginTime);
        set => DailyDataControl.I.SetTimeSpan(StrConst.FirstLoginTime, value);
    }

    public override void DefaultListener()
    {
        RegListener(MyGlobalEventType.CheckIsOpenLoginReward, _ => StartWeeksIfUnlocked());
        RegListener(MyGlobalEventType.CD_LoginRewardRefreshTimer_New, _ => ResetRewardWeek());
        SwitchListener(true);
    }

    // Replaces the saved time of the first login by the midnight before it, because weeks begin at midnight.
    public override void InitAfterLogin()
    {
        if (FirstLoginTime > 0 && FirstLoginTime % SecondsPerDay != 0)
            FirstLoginTime = DateTools.GetZeroToday(FirstLoginTime);
    }

    /// <summary>Updates the red dot of the login rewards. To be called when a new day has begun.</summary>
    public void UIRefresh() => RedDotCtr.I.NotifyAll(RedDotType.Login_Reward);

    /// <summary>Returns the number of the series of rewards for the present week, from 1 on.</summary>
    public int GetRewardSeriesID()
    {
        var weeks = Math.Max(0, DateTools.GetCurrentTotalSecond_Long() - FirstLoginTime - DayStartSeconds) / SecondsPerWeek;
        return (int)Math.Min(weeks, LoginRewardDictionary.GetParamList().Count / DaysPerWeek - 1) + 1;
    }

    /// <summary>The rewards of the present week, a row for each day.</summary>
    public List<LoginReward> GetRewardsBySeriesID()
    {
        var series = GetRewardSeriesID();
        var rewards = LoginRewardDictionary.GetParamList().FindAll(row => row.seriesId == series);
        if (rewards.Count < DaysPerWeek)
            Log.Error($"{series} 奖励数量不足");
        return rewards;
    }

    /// <summary>Updates the state of each day of the week.</summary>
    /// <returns>The index of today in the week, from 0 on.</returns>
    public int SetLoginRewardStateByTime()
    {
        var left = GetRefreshLeftTime();
        if (left == 0)
            return 0;
        var today = DaysPerWeek - 1 - (int)Math.Clamp(left / SecondsPerDay, 0, DaysPerWeek - 1);
        for (var day = 0; day < DaysPerWeek; day++)
        {
            if (day > today && PlayDataControl.GetData(StrConst.LastLoginIndex) < day)
                SetDayState(day, LoginDayState.Upcoming);
            else if (day <= today && GetDayState(day) != LoginDayState.Claimed)
                SetDayState(day, day == today ? LoginDayState.Today : LoginDayState.Missed);
        }

        return today;
    }

    public LoginDayState GetDayState(int day) => (LoginDayState)PlayDataControl.GetLoginRewardState(day);

    public void SetDayState(int day, LoginDayState state) => PlayDataControl.SetLoginRewardState(day, (int)state);

    public bool CanClaimTodayReward() => GetRefreshLeftTime() > 0 && GetDayState(SetLoginRewardStateByTime()) == LoginDayState.Today;

    public int GetObtainedRewardCount() => Enumerable.Range(0, DaysPerWeek).Count(day => GetDayState(day) == LoginDayState.Claimed);

    /// <summary>Whether there is a missed day whose reward the player can still get.</summary>
    public bool CheckCanReissue() => Enumerable.Range(0, DaysPerWeek).Any(day => GetDayState(day) == LoginDayState.Missed);

    /// <summary>The seconds until the next week begins.</summary>
    public long GetRefreshLeftTime() => CountdownControl.I.GetCountdownTime(MyGlobalEventType.CD_LoginRewardRefreshTimer_New);

    /// <summary>Gives the reward of a day.</summary>
    /// <param name="way">Whether the player takes the reward on its day or later, for the statistics.</param>
    public void ClaimReward(int day, UserItemData reward, ItemWay way)
    {
        // Counts only today's reward as a free gift. For the reward of a missed day, the player has watched a video, which is already counted.
        if (GetDayState(day) == LoginDayState.Today)
            VideoGifts.RecordFreeGift();
        SetDayState(day, LoginDayState.Claimed);
        RedDotCtr.I.NotifyAll(RedDotType.Login_Reward);
        TempDataManager.Instance.ShowAndGive([reward], way);
    }

    private static void ResetRewardWeek()
    {
        PlayDataControl.SetData(StrConst.LastLoginIndex, -1);
        for (var day = 0; day < DaysPerWeek; day++)
            PlayDataControl.SetLoginRewardState(day, (int)LoginDayState.Missed);
        RedDotCtr.I.NotifyAll(RedDotType.Login_Reward);
    }

    private static void StartWeeksIfUnlocked()
    {
        if (!HomeControl.CheckJumpUI(UIEnum.LoginRewardUI, showMessage: false))
            return;
        // If the saved first login lies in the future, the device's clock was wrong. The time is corrected, because it would delay the second week.
        if (FirstLoginTime == 0 || FirstLoginTime > DateTools.GetNowZero() + SecondsPerDay)
            FirstLoginTime = DateTools.GetNowZero();
        var countdowns = CountdownControl.I;
        var weekly = MyGlobalEventType.CD_LoginRewardRefreshTimer_New;
        if (!countdowns.CheckCDExist(weekly))
            countdowns.RegisterCDData(weekly, FirstLoginTime + SecondsPerWeek + DayStartSeconds, weekly, [], SecondsPerWeek);
        var daily = MyGlobalEventType.CD_LoginRewardHasShow;
        if (!countdowns.CheckCDExist(daily))
            countdowns.RegisterCDData(daily, DateTools.GetCurrentTotalSecond_Long(), daily, [], SecondsPerDay);
    }
}

namespace Proj_pavik;

/// <summary>Missions for each day of the player's first week, with two more days to finish them. They bring points, and points open boxes.</summary>
public sealed partial class SevenDailySignControl : RichControlBase<SevenDailySignControl>
{
    private const long SecondsPerDay = 86_400;
    private const long PreviousDayEndSeconds = 3601;
    private const long DayStartSeconds = 14_400;
    private const int MissionDayCount = 7;
    private const int LastSignDay = 9;
    private const string PassStageMissionType = "C_PassStage";
    private const string SignInMissionType = nameof(PlayEvent.A_SevenDaySignLoginGame);

    /// <summary>The ids of the missions of each day.</summary>
    private readonly List<List<int>> dayMissions = [];

    /// <summary>The day whose missions the player looks at, from 1 on.</summary>
    public int selectDay { get; set; } = 1;

    /// <summary>The number of the present day, but not higher than the last day that has missions.</summary>
    public int nowDay { get; private set; }

    private static PlayDataControl PlayDataControl => PlayDataControl.I;

    private static List<SevenSignScore> BoxRows => SevenSignScoreDictionary.GetParamList();

    private static bool IsEnabledForPlayer => PlayDataControl.GetData(StrConst.SevenDaySignShow) == 1;

    private static long FirstSignTime => DailyDataControl.I.GetTimeCappedAtNow(StrConst.FirstLoginDay, GetForeTime(DateTools.GetCurrentTotalSecond_Long()));

    /// <summary>Returns the start of the sign-in day of a time, at four in the morning. The first hour after midnight belongs to the day before.</summary>
    public static long GetForeTime(long time)
        => (time / SecondsPerDay - (time % SecondsPerDay < PreviousDayEndSeconds ? 1 : 0)) * SecondsPerDay + DayStartSeconds;

    public override void InitAfterLogin()
    {
        if (!CustomInit)
            SevenDaySignDeveloperCommands.Register();
        CustomInit = true;
        if (!IsEnabledForPlayer)
            return;
        InitSignMissions();
        UpdateCurrentDay();
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_SevenDaySignLoginGame, nowDay);
        FinishMissionsByDay();
    }

    /// <summary>Sorts the missions by their days.</summary>
    public void InitSignMissions()
    {
        dayMissions.Clear();
        foreach (var row in SevenSignMissionDictionary.GetParamList())
        {
            if (row.Day > dayMissions.Count)
                dayMissions.Add([]);
            dayMissions[Math.Min(row.Day, dayMissions.Count) - 1].Add(row.id);
        }
    }

    /// <summary>Finds out the present day again, because a new one may have begun while the game is running.</summary>
    public void UpdateCurrentDay() => nowDay = Math.Min(GetNowSignDay(), MissionDayCount);

    /// <summary>The number of the present day, from 1 on; 0 before the first day has begun.</summary>
    public int GetNowSignDay()
        => FirstSignTime <= 0 ? 0 : (int)Math.Max(0, (DateTools.GetCurrentTotalSecond_Long() - FirstSignTime + SecondsPerDay - 1) / SecondsPerDay);

    /// <summary>Returns whether the first week and the two days after it are still going on.</summary>
    public bool CheckSign() => GetNowSignDay() is >= 1 and <= LastSignDay;

    /// <summary>Returns the seconds until the missions of the first week end.</summary>
    public long GetLastTime() => GetEndTime() - DateTools.GetCurrentTotalSecond_Long();

    public long GetEndTime() => FirstSignTime + LastSignDay * SecondsPerDay;

    /// <summary>Returns whether the player can open the window with the missions of the first week now.</summary>
    public bool CheckSevenDaySignEnter() => IsEnabledForPlayer && CheckSign() && HomeControl.CheckJumpUI(UIEnum.SevenDayChallengeUI, showMessage: false);

    /// <summary>How many missions and boxes have a reward that the player can take.</summary>
    public int CountClaimableRewards()
        => CheckSevenDaySignEnter()
            ? Enumerable.Range(1, nowDay).Sum(CountClaimableRewards) + BoxRows.Count(row => CheckExtraReward(row.id))
            : 0;

    /// <summary>Gives the rewards that the player hadn't taken when the time was over.</summary>
    public void EndTimeReward()
    {
        if (!IsEnabledForPlayer || GetNowSignDay() <= LastSignDay)
            return;
        var rewards = new List<UserItemData>();
        foreach (var row in SevenSignMissionDictionary.GetParamList())
            if (ClaimMission(row) is { } reward)
                rewards.Add(reward);
        foreach (var row in BoxRows)
            rewards.AddRange(ClaimBox(row.id));
        TempDataManager.Instance.ShowAndGive(rewards, ItemWayInfo.Default.ForAutoClaimedReward);
    }
}

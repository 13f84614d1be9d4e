/*
 * Lists examples of the windows that reward logging in, staying online, signing in daily and
 * updating the game. Each helper moves a stored date or counter, then has the matching control
 * work out its state again, so the window opens as if that time had passed. The data lies in
 * shared controls, so a helper sets the values it depends on itself.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class LoginExamples : WindowExamples
{
    /// <summary>
    /// The same key removes the old countdown, registers the new one and names its event, so the
    /// three uses must agree.
    /// </summary>
    private const string WeekTimerKey = MyGlobalEventType.CD_LoginRewardRefreshTimer_New;

    /// <summary>
    /// The window's argument and AddVersionReward share this instance, so the window sees the
    /// reward that is added.
    /// </summary>
    private static readonly VersionManager VersionManager = new();

    protected override IEnumerable<WindowExample> All =>
    [
        For<SevenDayLoginUI>(Beginner),
        For<SevenDayLoginUI>(Midway, given: static () => SetUpLoginDays(4, taken: 3)),
        For<SevenDayLoginUI>(MaxedOut, given: static () => SetUpLoginDays(5, taken: 5)),
        For<LoginRewardUI>(Midway, given: static () => BeginLoginWeek(daysAgo: 3, taken: [0, 1])),
        For<LoginRewardUI>(MaxedOut, given: static () => BeginLoginWeek(daysAgo: 2, taken: [0, 1, 2])),
        For<OnlineRewardUI>(Beginner, given: static () => SetOnlineMinutes(minutes: 2)),
        For<OnlineRewardUI>(Midway, given: static () => SetOnlineMinutes(minutes: 22)),
        For<OnlineRewardUI>(MaxedOut, given: static () => SetOnlineMinutes(minutes: 75)),
        For<SevenDaySignUI>(Beginner),
        For<SevenDaySignUI>(Midway, given: static () => ReachSignInDay(day: 3)),
        For<SevenDaySignUI>(MaxedOut, given: static () => ReachSignInDay(day: 7)),
        For<UserStateUI>(Midway, given: static () => ReachSignInDay(day: 2), then: OpenEvents),
        For<VersionRewardUI>(MaxedOut, [VersionManager], AddVersionReward),
    ];

    /// <summary>
    /// Claims days 1 to `taken`, under keys that end in the day's number. RefreshState comes last,
    /// once the values are written.
    /// </summary>
    private static void SetUpLoginDays(int days, int taken)
    {
        PlayDataControl.I.SetData(StrConst.NewSevenLoginDay, days);
        for (var day = 1; day <= taken; day++)
            PlayDataControl.I.SetData(StrConst.NewSevenLoginReward + day, (int)RewardState.Claimed);
        SevenDayLoginControl.I.RefreshState();
    }

    private static void BeginLoginWeek(int daysAgo, int[] taken)
    {
        // Puts the first login a full week before the current one: with daysAgo 3, ten days or
        // 864,000 seconds before today's start.
        DailyDataControl.I.SetTimeSpan(StrConst.FirstLoginTime, DateTools.GetNowZero() - (7 + daysAgo) * 86_400);
        // Removes the running countdown first, so that the one registered below takes its place.
        // With daysAgo 3, that one is set with 7 - 3 = 4 days.
        CountdownControl.I.RemoveCDData(WeekTimerKey);
        CountdownControl.I.RegisterCDData(WeekTimerKey, DateTools.GetNowZero(7 - daysAgo, 4, 0, 0), WeekTimerKey, []);
        Array.ForEach(taken, static day => LoginRewardControl.I.SetDayState(day, LoginDayState.Claimed));
    }

    private static void SetOnlineMinutes(int minutes)
    {
        // The online time counts in seconds: 22 minutes become 1320. It is set before the rewards
        // are initialised and checked.
        CountdownManager.Instance.OnlineTime = 60 * minutes;
        OnlineTimeControl.I.InitOnlineRewards();
        OnlineTimeControl.I.CheckDataChange();
        // Marks the first reward as claimed above five minutes, so the example with 2 minutes
        // leaves it at 0 and those with 22 and 75 claim it.
        DailyDataControl.I.SetData(StrConst.OnlineTimeState + 0, minutes > 5 ? (int)RewardState.Claimed : 0);
    }

    private static void ReachSignInDay(int day)
    {
        // Day 3 puts the first login two days and one hour back, 176,400 seconds. The extra hour
        // keeps the time clear of the exact edge between two days. The score then becomes 40
        // points per day, here 120 added.
        DailyDataControl.I.SetTimeSpan(StrConst.FirstLoginDay, DateTools.GetCurrentTotalSecond_Long() - (day - 1) * 86_400 - 3600);
        SevenDailySignControl.I.UpdateCurrentDay();
        SevenDailySignControl.I.AddScore(40 * day);
    }

    private static void OpenEvents(UserStateUI home) => home.Get<CommenEnterItem>("ActiveBaseItem").btn_activeEnter.Clicked.Invoke();

    // The table has no version with rewards yet, so this adds one.
    private static void AddVersionReward()
    {
        VersionRewardDictionary.Instance.TempInit("""{ "id": 1, "Des": "Packs_Words", "rewards": [1002, 30, 4003, 2] }""");
        // Clearing first keeps a repeated run from listing the version twice. The id added next
        // must match the one in the row above.
        VersionManager.versionRewards.Clear();
        VersionManager.versionRewards.Add(1);
    }
}

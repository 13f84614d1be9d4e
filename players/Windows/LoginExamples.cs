using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class LoginExamples : WindowExamples
{
    private const string Week = MyGlobalEventType.CD_LoginRewardRefreshTimer_New;

    private static readonly VersionManager Version = new();

    protected override IEnumerable<WindowExample> All =>
    [
        For<SevenDayLoginUI>(New),
        For<SevenDayLoginUI>(Midway, given: static () => SetUpLoginDays(4, taken: 3)),
        For<SevenDayLoginUI>(Owner, given: static () => SetUpLoginDays(5, taken: 5)),
        For<LoginRewardUI>(Midway, given: static () => BeginLoginWeek(daysAgo: 3, taken: [0, 1])),
        For<LoginRewardUI>(Owner, given: static () => BeginLoginWeek(daysAgo: 2, taken: [0, 1, 2])),
        For<OnlineRewardUI>(New, given: static () => StayOnline(minutes: 2)),
        For<OnlineRewardUI>(Midway, given: static () => StayOnline(minutes: 22)),
        For<OnlineRewardUI>(Owner, given: static () => StayOnline(minutes: 75)),
        For<SevenDaySignUI>(New),
        For<SevenDaySignUI>(Midway, given: static () => Sign(day: 3)),
        For<SevenDaySignUI>(Owner, given: static () => Sign(day: 7)),
        For<UserStateUI>(Midway, given: static () => Sign(day: 2), then: OpenEvents),
        For<VersionRewardUI>(Owner, [Version], AddVersionReward),
    ];

    private static void SetUpLoginDays(int days, int taken)
    {
        PlayDataControl.I.SetData(StrConst.NewSevenLoginDay, days);
        for (var day = 1; day <= taken; day++)
            PlayDataControl.I.SetData(StrConst.NewSevenLoginReward + day, (int)RewardState.Taken);
        SevenDayLoginControl.I.RefreshState();
    }

    private static void BeginLoginWeek(int daysAgo, int[] taken)
    {
        DailyDataControl.I.SetTimeSpan(StrConst.FirstLoginTime, DateTools.GetNowZero() - (7 + daysAgo) * 86_400);
        CountdownControl.I.RemoveCDData(Week);
        CountdownControl.I.RegisterCDData(Week, DateTools.GetNowZero(7 - daysAgo, 4, 0, 0), Week, []);
        Array.ForEach(taken, static day => LoginRewardControl.I.SetState(day, LoginDayState.Taken));
    }

    private static void StayOnline(int minutes)
    {
        CountdownManager.Instance.OnlineTime = 60 * minutes;
        OnlineTimeControl.I.InitOnlineRewards();
        OnlineTimeControl.I.CheckDataChange();
        DailyDataControl.I.SetData(StrConst.OnlineTimeState + 0, minutes > 5 ? (int)RewardState.Taken : 0);
    }

    private static void Sign(int day)
    {
        DailyDataControl.I.SetTimeSpan(StrConst.FirstLoginDay, DateTools.GetCurrentTotalSecond_Long() - (day - 1) * 86_400 - 3600);
        SevenDailySignControl.I.UpdateCurrentDay();
        SevenDailySignControl.I.AddScore(40 * day);
    }

    private static void OpenEvents(UserStateUI home) => home.Get<CommenEnterItem>("ActiveBaseItem").btn_activeEnter.Clicked.Invoke();

    // The table has no version with rewards yet, so this adds one.
    private static void AddVersionReward()
    {
        VersionRewardDictionary.Instance.TempInit("""{ "id": 1, "Des": "Packs_Words", "rewards": [1002, 30, 4003, 2] }""");
        Version.versionRewards.Clear();
        Version.versionRewards.Add(1);
    }
}

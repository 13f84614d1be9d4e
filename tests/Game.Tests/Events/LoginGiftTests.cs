using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>Tests the gifts for daily logins, over days and weeks.</summary>
public sealed class LoginGiftTests : IDisposable
{
    private const int Thistle = 50003;
    private const int OldBell = 4;
    private const int FirstMission = 1001;
    private static readonly DateTime Morning = new(2026, 3, 3, 10, 0, 0, DateTimeKind.Utc);

    private readonly PlayerRun player = new(Morning, static () =>
    {
        var platform = (TestPlatform)NativeBridge.Current;
        (platform.Answers["isShowVideoStatic"], platform.Answers["getRemoveAdsState"]) = (true, 1);
    });

    private static SevenDayLoginControl Logins => SevenDayLoginControl.I;

    private static LoginRewardControl Weeks => LoginRewardControl.I;

    private static bool Calls => RedDotCtr.I.GetBadge([RedDotType.Login_Reward]).Calls;

    public void Dispose() => player.Dispose();

    [Fact]
    public void TheLoginGiftOpensOnceADayAndBringsAShipOnTheSecondDay()
    {
        Assert.False(Calls);
        Assert.Null(WindowHands.Find<SevenDayLoginUI>());
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(FirstMission)!);
        player.Return(TimeSpan.FromDays(4));

        // The rewards for the time away come first. The four days away count as one day of login, and the player takes two rewards at once.
        player.Game.TakeRewards();
        player.Game.Press<SevenDayLoginUI>("btn_getAll");
        player.Game.Press<GetShipUI>("btnBGClose");
        player.Game.TakeRewards();
        Assert.True(PlayerShipControl.I.CheckOwnShip(Thistle));
        Assert.Equal((2, false, true), (Logins.GetFirstLoginDay(), Calls, Logins.CheckRewardCanShow()));

        player.Return(TimeSpan.FromHours(2));
        player.Game.Frame(600);
        Assert.Null(WindowHands.Find<SevenDayLoginUI>());
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AfterSevenLoginsGiftsChangeWeeklyAndMissedGiftsCanBeClaimed()
    {
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(FirstMission)!);
        for (var day = 0; day < 7; day++)
        {
            player.Return(TimeSpan.FromDays(day == 0 ? 0 : 1));
            Logins.GetRewardsByDay();
            TempDataManager.Instance.ObtainSaveData();
            Assert.Equal((day + 1, false), (Logins.GetFirstLoginDay(), Weeks.IsFirstWeekOver));
        }

        Assert.Equal((false, true), (Calls, WingmanControl.I.CheckOwnWingman(OldBell)));

        // It is the third day of the second week. First come the rewards that were left from the first week, and those for the time away.
        player.Return(TimeSpan.FromDays(3));
        player.Game.TakeRewards();
        player.Game.TakeRewards();
        player.Game.FrameUntil(static () => WindowHands.Find<LoginRewardUI>() is not null);
        Assert.Equal((2, 2), (Weeks.GetRewardSeriesID(), Weeks.SetLoginRewardStateByTime()));
        Assert.Equal([LoginDayState.Missed, LoginDayState.Missed, LoginDayState.Today, LoginDayState.Ahead], Enumerable.Range(0, 4).Select(Weeks.GetState));
        var gift = Weeks.GetRewardsBySeriesID()[2].rewards;
        Take("Btn_Obtain", gift);
        player.Game.Frame(60);
        Assert.NotNull(WindowHands.Find<LoginRewardUI>());
        player.Game.Tap(WindowHands.Find<LoginRewardUI>()!.Get("Reward_Content").Transform.GetChild(0).Find("CatchUp")!.SceneObject);
        player.Game.TakeRewards();
        Assert.Equal((2, true, false), (Weeks.GetObtainedRewardCount(), Weeks.CheckCanReissue(), Calls));

        // The last series of rewards is offered in all later weeks, too, and what was taken in the week before doesn't count.
        player.Return(TimeSpan.FromDays(19));
        Assert.Equal((3, 0, false), (Weeks.GetRewardSeriesID(), Weeks.GetObtainedRewardCount(), Calls));
        // Marks the window as already shown today. Because the player has taken nothing, a badge must lead back to the window.
        DailyDataControl.I.SetData(StrConst.TodayRewardsHasShow, 1);
        Assert.True(Calls);
        Assert.Empty(player.Game.Errors);
    }

    // In later weeks, the player gets only pieces of a ship or wingman, not the whole one.
    [Theory]
    [InlineData(2, true)]
    [InlineData(7, true)]
    [InlineData(14, false)]
    [InlineData(21, false)]
    public void OnlyCompleteShipsAndWingmenAreShownWithTheirPower(int day, bool isWhole)
    {
        FerroxEntry.GetModule<UIModule>().Show<SevenDayLoginUI>();
        player.Game.FrameUntil(static () => WindowHands.Find<SevenDayLoginUI>() is not null);
        var showcase = WindowHands.Find<SevenDayLoginUI>()!.Get<LoginShowcase>("img_ship");
        showcase.Show(LoginRewardDictionary.GetParam(day)!.rewards[0], "Yours");
        Assert.Matches(isWhole ? "^Yours · Power [1-9]" : "^Yours$", showcase.Note.Content);
    }

    [Theory]
    [InlineData(-8)]
    [InlineData(0)]
    [InlineData(9)]
    public void LoginDaysAndPassSeasonsChangeAtLocalMidnight(int hoursAhead)
    {
        var home = TimeZoneInfo.CreateCustomTimeZone("home", TimeSpan.FromHours(hoursAhead), null, null);
        player.BeforeStart = () => Runtime.Current.Device.LocalTimeZone = home;
        player.Return(user: "2");
        ReturnBeforeMidnight(days: 0);
        Assert.Equal((1, 1), Counted());
        player.Return(TimeSpan.FromMinutes(10));
        Assert.Equal((2, 1), Counted());
        ReturnBeforeMidnight(days: 12);
        Assert.Equal((3, 1), Counted());
        player.Return(TimeSpan.FromMinutes(10));
        Assert.Equal((4, 2), Counted());

        static (int Logins, int Season) Counted() => (Logins.GetFirstLoginDay(), PassCheckControl.GetPassBookInfo().phase);

        void ReturnBeforeMidnight(int days) => player.Return(TimeSpan.FromDays(days + 1) - Time.LocalNow.TimeOfDay - TimeSpan.FromMinutes(5));
    }

    [Fact]
    public void AClockThatWasAheadDoesNotDelayLoginGiftsOrThePass()
    {
        player.Return(TimeSpan.FromDays(400), user: "2");
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(FirstMission)!);
        player.Return();
        Assert.False(Weeks.IsFirstWeekOver);

        player.Return(TimeSpan.FromDays(-400));
        Assert.Equal((1, 1), (PassCheckControl.GetPassBookInfo().phase, Logins.GetFirstLoginDay()));
        player.Return(TimeSpan.FromDays(1));
        Assert.Equal(2, Logins.GetFirstLoginDay());
        player.Return(TimeSpan.FromDays(7));
        Assert.True(Weeks.IsFirstWeekOver);
    }

    private void Take(string button, int[] gift)
    {
        var held = UserItemControl.I.GetItemNum(gift[0]);
        player.Game.Press<LoginRewardUI>(button);
        player.Game.TakeRewards();
        Assert.Equal(held + gift[1], UserItemControl.I.GetItemNum(gift[0]));
    }
}

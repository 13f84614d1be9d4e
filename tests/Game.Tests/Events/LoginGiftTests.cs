/*
 * Follows the login gifts from the first seven logins into the weekly series after them, together
 * with the pass seasons that also depend on the date. Nearly every step is a CloseAndRestart with
 * a time span, because a login is counted when the game starts on a new day. Rewards may wait in
 * TempDataManager until TakeRewards or ObtainSaveData collects them, so ownership is checked only
 * after that. SevenDayLoginControl serves the first week and LoginRewardControl the later ones,
 * and some tests switch to a second user to begin a separate count.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>Tests the gifts for daily logins, over days and weeks.</summary>
public sealed class LoginGiftTests : IDisposable
{
    private const int ThistleShipId = 50003;
    private const int OldBellWingmanId = 4;
    private const int FirstMissionId = 1001;
    private static readonly DateTime Morning = new(2026, 3, 3, 10, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// With these two platform answers, rewards for videos are given without a video.
    /// </summary>
    private readonly PlayerRun player = new(Morning, static () =>
    {
        var platform = (TestPlatform)NativeBridge.Current;
        (platform.Answers["isShowVideoStatic"], platform.Answers["getRemoveAdsState"]) = (true, 1);
    });

    private static SevenDayLoginControl SevenDayLoginControl => SevenDayLoginControl.I;

    private static LoginRewardControl LoginRewardControl => LoginRewardControl.I;

    private static bool NeedsAttention => RedDotCtr.I.GetBadge([RedDotType.Login_Reward]).NeedsAttention;

    public void Dispose() => player.Dispose();

    [Fact]
    public void TheLoginGiftOpensOnceADayAndBringsAShipOnTheSecondDay()
    {
        Assert.False(NeedsAttention);
        Assert.Null(WindowActions.FindWindow<SevenDayLoginUI>());
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(FirstMissionId)!);
        player.CloseAndRestart(TimeSpan.FromDays(4));

        // The rewards for the time away come first. The four days away count as one day of login, and the player takes two rewards at once.
        player.Game.TakeRewards();
        player.Game.Press<SevenDayLoginUI>("btn_getAll");
        // The new ship is presented in its own window, which has to be closed before the remaining
        // rewards can be taken.
        player.Game.Press<GetShipUI>("btnBGClose");
        player.Game.TakeRewards();
        Assert.True(PlayerShipControl.I.CheckOwnShip(ThistleShipId));
        Assert.Equal((2, false, true), (SevenDayLoginControl.GetFirstLoginDay(), NeedsAttention, SevenDayLoginControl.CheckRewardCanShow()));

        player.CloseAndRestart(TimeSpan.FromHours(2));
        // It is still the same day, 12:00. A window that must not come can't be waited for, so a
        // fixed stretch of frames gives it time to appear.
        player.Game.RunFrames(600);
        Assert.Null(WindowActions.FindWindow<SevenDayLoginUI>());
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AfterSevenLoginsGiftsChangeWeeklyAndMissedGiftsCanBeClaimed()
    {
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(FirstMissionId)!);
        for (var day = 0; day < 7; day++)
        {
            // The first pass restarts without moving the clock, so the seven logins fall on 3 to 9
            // March and the count always equals day + 1.
            player.CloseAndRestart(TimeSpan.FromDays(day == 0 ? 0 : 1));
            SevenDayLoginControl.GetRewardsByDay();
            TempDataManager.Instance.ObtainSaveData();
            Assert.Equal((day + 1, false), (SevenDayLoginControl.GetFirstLoginDay(), LoginRewardControl.IsFirstWeekOver));
        }

        Assert.Equal((false, true), (NeedsAttention, WingmanControl.I.CheckOwnWingman(OldBellWingmanId)));

        // It is the third day of the second week. First come the rewards that were left from the first week, and those for the time away.
        player.CloseAndRestart(TimeSpan.FromDays(3));
        player.Game.TakeRewards();
        player.Game.TakeRewards();
        player.Game.RunUntil(static () => WindowActions.FindWindow<LoginRewardUI>() is not null);
        // The second value is the day's index from 0. The seventh login was on 9 March, so 10 and
        // 11 March are missed and 12 March has index 2.
        Assert.Equal((2, 2), (LoginRewardControl.GetRewardSeriesID(), LoginRewardControl.SetLoginRewardStateByTime()));
        Assert.Equal(
            [LoginDayState.Missed, LoginDayState.Missed, LoginDayState.Today, LoginDayState.Upcoming],
            Enumerable.Range(0, 4).Select(LoginRewardControl.GetDayState));
        // A reward is an array with the item id first and the amount second, as TakeGift reads it.
        var gift = LoginRewardControl.GetRewardsBySeriesID()[2].rewards;
        TakeGift("Btn_Obtain", gift);
        player.Game.RunFrames(60);
        Assert.NotNull(WindowActions.FindWindow<LoginRewardUI>());
        // Child 0 is the first missed day, which is claimed afterwards through its own button.
        player.Game.Tap(WindowActions.FindWindow<LoginRewardUI>()!.Get("Reward_Content").Transform.GetChild(0).Find("CatchUp")!.SceneObject);
        player.Game.TakeRewards();
        // Two gifts are taken: today's and the first missed one. The second missed day can still
        // be claimed, but it raises no badge.
        Assert.Equal((2, true, false), (LoginRewardControl.GetObtainedRewardCount(), LoginRewardControl.CheckCanReissue(), NeedsAttention));

        // The last series of rewards is offered in all later weeks, too, and what was taken in the week before doesn't count.
        player.CloseAndRestart(TimeSpan.FromDays(19));
        Assert.Equal((3, 0, false), (LoginRewardControl.GetRewardSeriesID(), LoginRewardControl.GetObtainedRewardCount(), NeedsAttention));
        // Marks the window as already shown today. Because the player has taken nothing, a badge must lead back to the window.
        DailyDataControl.I.SetData(StrConst.TodayRewardsHasShow, 1);
        Assert.True(NeedsAttention);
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
        player.Game.RunUntil(static () => WindowActions.FindWindow<SevenDayLoginUI>() is not null);
        var showcase = WindowActions.FindWindow<SevenDayLoginUI>()!.Get<LoginShowcase>("img_ship");
        // Passing the table row straight to the showcase checks any day's reward without logging
        // in that often.
        showcase.Show(LoginRewardDictionary.GetParam(day)!.rewards[0], "Yours");
        Assert.Matches(isWhole ? "^Yours · Power [1-9]" : "^Yours$", showcase.NoteText.Content);
    }

    [Theory]
    [InlineData(-8)]
    [InlineData(0)]
    [InlineData(9)]
    public void LoginDaysAndPassSeasonsChangeAtLocalMidnight(int hoursAhead)
    {
        // This overload creates a zone with a fixed offset and no daylight saving time, so
        // midnight stays at the same UTC hour throughout the test.
        var home = TimeZoneInfo.CreateCustomTimeZone("home", TimeSpan.FromHours(hoursAhead), null, null);
        // Must be set before the restart, so that the second user's first login is already counted
        // in this zone.
        player.BeforeStart = () => Runtime.Current.Device.LocalTimeZone = home;
        player.CloseAndRestart(user: "2");
        ReturnBeforeMidnight(days: 0);
        Assert.Equal((1, 1), GetLoginCountAndSeason());
        player.CloseAndRestart(TimeSpan.FromMinutes(10));
        Assert.Equal((2, 1), GetLoginCountAndSeason());
        // From 00:05 on 4 March this leads to 23:55 on 16 March, the 14th day since the start. Ten
        // minutes later, on 17 March, the second season begins.
        ReturnBeforeMidnight(days: 12);
        Assert.Equal((3, 1), GetLoginCountAndSeason());
        player.CloseAndRestart(TimeSpan.FromMinutes(10));
        Assert.Equal((4, 2), GetLoginCountAndSeason());

        static (int Logins, int Season) GetLoginCountAndSeason() => (SevenDayLoginControl.GetFirstLoginDay(), PassCheckControl.GetPassBookInfo().phase);

        // Lands at 23:55 local time, the given number of days from today. At 19:00 with 0 days,
        // 24:00 - 19:00 - 0:05 gives a wait of 4:55.
        void ReturnBeforeMidnight(int days) => player.CloseAndRestart(TimeSpan.FromDays(days + 1) - Time.LocalNow.TimeOfDay - TimeSpan.FromMinutes(5));
    }

    [Fact]
    public void AClockThatWasAheadDoesNotDelayLoginGiftsOrThePass()
    {
        player.CloseAndRestart(TimeSpan.FromDays(400), user: "2");
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(FirstMissionId)!);
        player.CloseAndRestart();
        Assert.False(LoginRewardControl.IsFirstWeekOver);

        // Returns to 3 March, before the dates already recorded for this user. Login count and
        // season must start from 1 there instead of waiting 400 days.
        player.CloseAndRestart(TimeSpan.FromDays(-400));
        Assert.Equal((1, 1), (PassCheckControl.GetPassBookInfo().phase, SevenDayLoginControl.GetFirstLoginDay()));
        player.CloseAndRestart(TimeSpan.FromDays(1));
        Assert.Equal(2, SevenDayLoginControl.GetFirstLoginDay());
        // The login count was only 2 before this gap, so the first week ends by elapsed days and
        // not by seven logins.
        player.CloseAndRestart(TimeSpan.FromDays(7));
        Assert.True(LoginRewardControl.IsFirstWeekOver);
    }

    private void TakeGift(string button, int[] gift)
    {
        // The amount is read before the press, so items the player already had don't affect the
        // check.
        var held = UserItemControl.I.GetItemNum(gift[0]);
        player.Game.Press<LoginRewardUI>(button);
        player.Game.TakeRewards();
        Assert.Equal(held + gift[1], UserItemControl.I.GetItemNum(gift[0]));
    }
}

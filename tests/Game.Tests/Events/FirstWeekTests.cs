/*
 * Drives the first-week missions, their points and their reward boxes through a simulated game
 * whose clock the tests control. The constructor passes the early missions and announces the
 * change, so every test starts from that state on the first morning. Time then moves in two ways:
 * CloseAndRestart ends the game and starts it again later, while setting Device.UtcNow moves the
 * clock under a game that keeps running. Results are mostly read from the event's control, and
 * windows are opened where the player's own view or tap matters.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class FirstWeekTests : IDisposable
{
    private const int UnlockMissionId = 1002;
    private const int FirstDayKillMissionId = 103;
    private const int SolPilotId = 8;
    private static readonly DateTime Morning = new(2026, 3, 3, 10, 0, 0, DateTimeKind.Utc);

    private readonly PlayerRun player = new(Morning);

    public FirstWeekTests()
    {
        foreach (var mission in MissionDictionary.GetParamList().Where(static mission => mission.id <= UnlockMissionId))
            PlayDataManager.Instance.SetMissionPass(mission);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
    }

    private static SevenDailySignControl SevenDailySignControl => SevenDailySignControl.I;

    public void Dispose() => player.Dispose();

    [Fact]
    public void AFirstWeekMissionIsClaimedFromHomeAndBringsPoints()
    {
        var row = SevenSignMissionDictionary.GetParam(FirstDayKillMissionId)!;
        Assert.False(SevenDailySignControl.TryGetMissionReward(row.id));
        PlayDataControl.I.SetData(row.Type, row.Count);
        player.Game.PressEntryInGroup("ActiveBaseItem", "btn_sevenDaySign");
        player.Game.RunUntil(static () => WindowActions.FindWindow<SevenDaySignUI>() is not null);
        player.Game.RunFrames(40);
        var missions = WindowActions.FindWindow<SevenDaySignUI>()!.Cells<SevenDaySignItem>("Scroll View");
        // ToList reads the texts now. A lazy query would read them only in the assertion below,
        // after the claim, and so could not notice a changed order.
        var places = missions.Select(static mission => mission.Get<Text>("text_mission").Content).ToList();
        player.Game.Tap(missions[0].Get("btn_getReward"));
        player.Game.TakeRewards();
        // The missions aren't sorted anew while the window is open; otherwise the next reward would move away from below the finger.
        Assert.Equal(places, missions.Select(static mission => mission.Get<Text>("text_mission").Content));
        // A freshly sorted list puts the claimed mission last, so the control's order has changed
        // although the open window's has not.
        Assert.Equal(SignMissionState.Claimed, SevenDailySignControl.GetMissionState(SevenDailySignControl.GetSortedMissionIds(1)[^1]));
        var claimedCount = SevenDailySignControl.GetSortedMissionIds(1).Count(id => SevenDailySignControl.GetMissionState(id) == SignMissionState.Claimed);
        Assert.Equal((10, 1), (SevenDailySignControl.GetScore(), claimedCount));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void TheHomeBadgeAppearsWhenANewDayBeginsDuringTheGame()
    {
        // The player begins shortly before a new day.
        player.CloseAndRestart(TimeSpan.FromHours(17));
        // The stored first login must change before UpdateCurrentDay, which works out nowDay from
        // it. The week then starts at index 0 at 03:00.
        DailyDataControl.I.SetTimeSpan(StrConst.FirstLoginDay, SevenDailySignControl.GetForeTime(DateTools.GetCurrentTotalSecond_Long()));
        SevenDailySignControl.UpdateCurrentDay();
        Assert.Equal((3, 0), (Time.UtcNow.Hour, SevenDailySignControl.nowDay));
        // 03:00 becomes 05:00 without a restart, which crosses the start of the game's day at
        // four.
        Runtime.Current.Device.UtcNow = Time.UtcNow.AddHours(2);
        player.Game.RunFrames(2);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
        Assert.True(RedDotCtr.I.GetBadge([RedDotType.SevenDaySign]).Count > 0);
        // The badge at home is for the whole week, so no single day has it.
        Assert.False(RedDotCtr.I.Check(RedDotType.SevenDaySign, new RDT_Args_ID(1)));
    }

    [Fact]
    public void TheOpenWindowUnlocksADayAsSoonAsTheDayBegins()
    {
        player.Game.PressEntryInGroup("ActiveBaseItem", "btn_sevenDaySign");
        player.Game.RunUntil(static () => WindowActions.FindWindow<SevenDaySignUI>() is not null);
        var second = WindowActions.FindWindow<SevenDaySignUI>()!.Cells<DaySignItem>("dayItem")[1];
        Assert.True(second.Get("Lock").ActiveSelf);
        // 10:00 plus 19 hours is 05:00 on the next day. The cell found earlier is checked again,
        // so the lock must vanish without reopening the window.
        Runtime.Current.Device.UtcNow = Time.UtcNow.AddHours(19);
        player.Game.RunFrames(2);
        Assert.False(second.Get("Lock").ActiveSelf);
    }

    [Fact]
    public void UnclaimedFirstWeekRewardsAreGivenAfterTheNinthDay()
    {
        player.CloseAndRestart(TimeSpan.FromDays(8.5));
        // 8.5 days after 10:00 on 3 March is 22:00 on 11 March, the ninth day counted from 1. The
        // event can still be entered then, while nowDay stands at 7.
        Assert.Equal((9, 7, true), (SevenDailySignControl.GetNowSignDay(), SevenDailySignControl.nowDay, SevenDailySignControl.CheckSevenDaySignEnter()));
        // 300 points are not enough for the reward Sol, but the missions that are finished below bring the rest.
        SevenDailySignControl.AddScore(300);
        Assert.False(SevenDailySignControl.CheckExtraReward(8));
        foreach (var row in SevenSignMissionDictionary.GetParamList().Where(static row => row.Type != "C_PassStage"))
            PlayDataControl.I.SetData(row.Type, row.Count);
        SevenDailySignControl.FinishMissionsByDay();
        player.CloseAndRestart(TimeSpan.FromDays(1));
        Assert.Equal((10, false), (SevenDailySignControl.GetNowSignDay(), SevenDailySignControl.CheckSevenDaySignEnter()));
        // This 8 is the number of a box; the pilot's id merely has the same value.
        Assert.Equal(RewardState.Claimed, SevenDailySignControl.GetBoxState(8));
        // Rewards paid at the start wait in TempDataManager, so they must be collected before the
        // pilot counts as owned.
        TempDataManager.Instance.ObtainSaveData();
        Assert.True(PilotControl.I.CheckOwnPilot(SolPilotId));
        // The waiting rewards were just emptied, so a second payment by this call would show up as
        // a new package.
        SevenDailySignControl.EndTimeReward();
        Assert.Empty(TempDataManager.Instance.GetMyTempPackages());
    }

    [Fact]
    public void FinishedMissionsArePaidEvenIfThePlayerReturnsAfterTheWeek()
    {
        var row = SevenSignMissionDictionary.GetParam(FirstDayKillMissionId)!;
        PlayDataControl.I.SetData(row.Type, row.Count);
        player.CloseAndRestart(TimeSpan.FromDays(30));
        Assert.Equal(SignMissionState.Claimed, SevenDailySignControl.GetMissionState(row.id));
        // Goals that are reached after the first week don't count for its missions.
        var later = SevenSignMissionDictionary.GetParamList()
            .First(static row => row.Type != "C_PassStage" && SevenDailySignControl.GetMissionState(row.id) == SignMissionState.Unfinished);
        PlayDataControl.I.SetData(later.Type, later.Count);
        // The restart gives the game another chance to pay for the week that is over; the goal
        // reached too late must still stay unfinished.
        player.CloseAndRestart();
        Assert.Equal(SignMissionState.Unfinished, SevenDailySignControl.GetMissionState(later.id));
        Assert.Empty(player.Game.Errors);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(20, 0.0625f)]
    [InlineData(60, 0.1875f)]
    [InlineData(320, 1)]
    [InlineData(-5, 0)]
    public void EachBoxTakesAnEqualShareOfTheProgressBar(int points, float share)
    {
        // A new player has no points, so the sum equals the argument. The full bar stands for 320
        // points: 20 / 320 = 0.0625 and 60 / 320 = 0.1875. A negative sum gives an empty bar.
        SevenDailySignControl.AddScore(points);
        Assert.Equal(share, SevenDailySignControl.GetScoreProgress());
    }
}

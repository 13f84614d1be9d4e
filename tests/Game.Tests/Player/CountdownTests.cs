/*
 * Checks how countdowns end, survive a save, follow the clocks of the device and the server, and
 * trigger the reset of daily values. A test usually sets up the clock and logs in through StartAt,
 * adds its own countdowns with RegisterCountdown, and lets time pass with MoveClock or
 * game.RunFrames, where 60 frames make one second. It then compares recordedEvents, the seconds
 * left and game.Errors. The game's state sits in singletons, so whatever must already be there at
 * login, such as table rows or a failing listener, has to be set before StartAt.
 */
using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class CountdownTests : IDisposable
{
    private const int SecondsPerDay = 86_400;

    // A Wednesday, at three in the morning.
    private static readonly DateTime Night = new(2026, 3, 4, 3, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// xUnit creates a new instance of the class for each test case, so every case begins with its
    /// own run and an empty event list.
    /// </summary>
    private readonly GameRun game = new();
    private readonly List<string> recordedEvents = [];

    /// <summary>
    /// The property shares its type's name, so calls through it can reach static and instance
    /// members alike. It asks for the singleton on each use and never holds one from before a
    /// restart.
    /// </summary>
    private static CountdownControl CountdownControl => CountdownControl.I;

    /// <summary>
    /// End times are absolute and in these same seconds, so a countdown of 300 seconds ends at
    /// NowSeconds + 300.
    /// </summary>
    private static long NowSeconds => CountdownManager.UnitTime;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// However many refreshes were missed, each kind is sent once at the next start. Six days and
    /// two hours of absence pass several midnights, yet the midnight event is expected a single
    /// time.
    /// </summary>
    [Fact]
    public void RefreshesHappenOnceAfterAnyAbsence()
    {
        StartAt(Night);
        Assert.Equal([MyGlobalEventType.CD_TimeRefreshZero], recordedEvents);
        // From Wednesday 03:00 it is 21 hours to midnight, one hour to 04:00, and five days and
        // one hour to Monday 04:00.
        Assert.Equal((SecondsPerDay - 3 * 3600, 3600, 5 * SecondsPerDay + 3600), GetSecondsUntilRefreshes());
        // StartAt sets UltimateBoxCD to 48 hours, which gives the two days.
        Assert.Equal(2 * SecondsPerDay, GetSecondsLeft("CD_SupplyBoxTimerPrefixUltimate"));

        MoveClock(TimeSpan.FromHours(1));
        Assert.Equal([MyGlobalEventType.CD_TimeRefreshZero, MyGlobalEventType.CD_TimeRefreshFour], recordedEvents);

        // The save must be written before the restart. It goes through text, so the test also
        // covers the serialized form.
        var text = JsonFieldSerializer.Write(CountdownManager.Instance.OnSave());
        game.Restart();
        StartAt(Night.AddDays(6).AddHours(2), JsonFieldSerializer.Read<CountdownSaveData>(text));
        Assert.Equal([MyGlobalEventType.CD_TimeRefreshZero, MyGlobalEventType.CD_TimeRefreshFour, MyGlobalEventType.CD_TimeRefreshMondayFour], recordedEvents);
        // It is now Tuesday 05:00: 19 hours to midnight, 23 to the next 04:00, and five days and
        // 23 hours to Monday 04:00.
        Assert.Equal((19 * 3600, 23 * 3600, 6 * SecondsPerDay - 3600), GetSecondsUntilRefreshes());
        Assert.Empty(game.Errors);

        static (int Midnight, int Four, int MondayFour) GetSecondsUntilRefreshes() => (
            GetSecondsLeft(MyGlobalEventType.CD_TimeRefreshZero),
            GetSecondsLeft(MyGlobalEventType.CD_TimeRefreshFour),
            GetSecondsLeft(MyGlobalEventType.CD_TimeRefreshMondayFour));
    }

    /// <summary>
    /// Weekday 0 means daily, 1 is Monday and 7 is Sunday. The clock stands at 03:00, before the
    /// refresh at 04:05:06, and still today is skipped: on a Monday (5 days after Wednesday) the
    /// Monday refresh is 7 days away, not 0.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(1, 0, 5)]
    [InlineData(1, 4, 1)]
    [InlineData(1, 5, 7)]
    [InlineData(1, 6, 6)]
    [InlineData(7, 4, 7)]
    public void TheNextRefreshIsNeverOnTheSameDay(int weekday, int daysLater, int expected)
    {
        Runtime.Current.Device.UtcNow = Night.AddDays(daysLater);
        var refreshTime = CountdownControl.GetNextRefreshIntegralDate(new TimerBase(weekday, 4, 5, 6));
        // The result is measured from today's midnight, so the time of day is added to the whole
        // days.
        Assert.Equal(expected * SecondsPerDay + 4 * 3600 + 5 * 60 + 6, refreshTime - DateTools.GetNowZero());
    }

    /// <summary>
    /// Countdowns that end together are handled in one pass, and a listener may remove, end or
    /// register others during it. An exception is logged and does not keep the remaining ones from
    /// ending.
    /// </summary>
    [Fact]
    public void AListenerMayChangeOtherCountdowns()
    {
        StartAt(Night);
        recordedEvents.Clear();
        RegisterCountdown("first", 1);
        RegisterCountdown("second", 1);
        RegisterCountdown("third", 1000);
        RegisterCountdown("again", 1);
        MsgDispatcher.AddEventListener("first", static _ =>
        {
            // "second" is due in the same pass but must no longer fire, whereas "third" has its
            // 1000 seconds taken away and fires early.
            CountdownControl.RemoveCDData("second");
            CountdownControl.AdvanceCDData("third", 1000, checkOnly: false);
            throw new InvalidOperationException("A listener failed.");
        });
        // The new countdown is already over when it is registered. It has to wait for the next
        // second, or the pass would never finish; hence one "again" after 70 frames and a second
        // one after 60 more.
        MsgDispatcher.AddEventListener("again", _ => RegisterCountdown("again", -1));
        game.RunFrames(70);
        Assert.Equal(["first", "third", "again"], recordedEvents);
        game.RunFrames(60);
        Assert.Equal(["first", "third", "again", "again"], recordedEvents);
        Assert.Contains("A listener failed.", Assert.Single(game.Errors));
    }

    [Fact]
    public void CountdownsAreQueriedAdvancedAndReplacedByName()
    {
        StartAt(Night);
        recordedEvents.Clear();
        RegisterCountdown("free", 300);
        RegisterCountdown("free", 500);
        // A running countdown is not replaced by a later end time: the second call logs an error
        // and the 300 seconds stay.
        Assert.Contains("添加了已经存在的倒计时free", Assert.Single(game.Errors));
        Assert.Equal((300, 0), (GetSecondsLeft("free"), GetSecondsLeft("none")));
        Assert.Equal((NowSeconds + 300, true), (CountdownControl.GetCountdownEndTime("free"), CountdownControl.CheckCDExist("free")));
        // With checkOnly the call only tells whether the step would end the countdown: 600 covers
        // the 300 seconds left, 299 does not. An unknown name counts as ended.
        Assert.True(CountdownControl.AdvanceCDData("free", 600, checkOnly: true));
        Assert.False(CountdownControl.AdvanceCDData("free", 299, checkOnly: true));
        Assert.True(CountdownControl.AdvanceCDData("none", 1, checkOnly: false));
        Assert.Equal(300, GetSecondsLeft("free"));
        // The real step returns false although it ends the countdown and sends its event, so the
        // result must not be read like that of checkOnly.
        Assert.False(CountdownControl.AdvanceCDData("free", 600, checkOnly: false));
        Assert.Equal(["free"], recordedEvents);

        // The new countdown is over already. It ends the old one at once, and itself a second later.
        RegisterCountdown("free", 300);
        RegisterCountdown("free", -1);
        Assert.Equal(["free", "free"], recordedEvents);
        // No frame runs after the two events above, so it is these queries that end the expired
        // countdown and send the third event.
        Assert.Equal((0, false), (GetSecondsLeft("free"), CountdownControl.CheckCDExist("free")));
        Assert.Equal(3, recordedEvents.Count);
    }

    /// <summary>
    /// The listener is in place before StartAt, so it throws during the reset at login. The sweep
    /// count must still drop from 3 to 0, and the error is logged once.
    /// </summary>
    [Fact]
    public void AFailingListenerDoesNotStopTheDailyReset()
    {
        AddRows(ChapterDictionary.Instance, """{"id":1,"Missions":[1001]}""");
        DailyDataManager.Instance.SetData("DailySweepCount_1201", 3);
        MsgDispatcher.AddEventListener(MyGlobalEventType.UserData_PlayEvent, static _ => throw new InvalidOperationException("A listener failed."));
        StartAt(Night.AddHours(2));
        Assert.Equal((0, 5), (DailyDataControl.I.GetData("DailySweepCount_1201"), PlayDataControl.I.GetData(StrConst.MilitaryRankGetExpCount)));
        Assert.Single(game.Errors);
    }

    /// <summary>
    /// Each row shows one case: a daily reset to 3, a weekly one to the default 0, -1 for no change
    /// and no message, -2 for a message without a change, an inactive row, and a row of type 1 that
    /// waits for the countdown named in CompareKey.
    /// </summary>
    [Fact]
    public void ValuesAreResetAsTheTableSays()
    {
        AddRows(TimerResetDictionary.Instance,
            """{"id":1,"TimerCount":{"TimerHour":4},"TimerKey":"tries","TimerKeyNum":3,"TimerMsgKey":"triesBack","isActive":true}""",
            """{"id":2,"TimerCount":{"TimerWeek":3,"TimerHour":4},"CompareKey":"week","TimerKey":"wins","isActive":true}""",
            """{"id":3,"TimerCount":{"TimerHour":4},"TimerKey":"kept","TimerKeyNum":-1,"TimerMsgKey":"silent","isActive":true}""",
            """{"id":4,"TimerCount":{"TimerHour":4},"TimerKey":"kept","TimerKeyNum":-2,"TimerMsgKey":"told","isActive":true}""",
            """{"id":5,"TimerCount":{"TimerHour":4},"TimerKey":"kept","TimerKeyNum":9}""",
            """{"id":6,"Type":1,"CompareKey":"cargo","TimerKey":"trips","TimerKeyNum":2,"isActive":true}""");
        StartAt(Night);
        recordedEvents.Clear();
        foreach (var name in (string[])["triesBack", "silent", "told"])
            MsgDispatcher.AddEventListener(name, _ => recordedEvents.Add(name));
        foreach (var key in (string[])["tries", "wins", "kept", "trips"])
            DailyDataControl.I.SetData(key, 7);
        RegisterCountdown("cargo", 60);
        // The 04:00 of the same day is skipped, so the daily row waits 25 hours and the Wednesday
        // row seven days and one hour. The inactive row has no countdown.
        Assert.Equal((25 * 3600, 7 * SecondsPerDay + 3600, 0), (GetSecondsLeft("TimerReset_1"), GetSecondsLeft("week"), GetSecondsLeft("TimerReset_5")));

        MoveClock(TimeSpan.FromHours(25));
        Assert.Equal([3, 7, 7, 2], new[] { "tries", "wins", "kept", "trips" }.Select(DailyDataControl.I.GetData));
        // Except also drops repeats, so this compares which messages were sent, not how often.
        var otherEvents = recordedEvents.Except([MyGlobalEventType.CD_TimeRefreshZero, MyGlobalEventType.CD_TimeRefreshFour]);
        Assert.Equal(["cargo", "told", "triesBack"], otherEvents.Order());
        // The daily row has started its next countdown; the range allows for the time that
        // MoveClock lets pass.
        Assert.InRange(GetSecondsLeft("TimerReset_1"), SecondsPerDay - 60, SecondsPerDay);

        // Together with the 25 hours this makes exactly the seven days and one hour of the weekly
        // row.
        MoveClock(TimeSpan.FromDays(6));
        Assert.Equal(0, DailyDataControl.I.GetData("wins"));
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// A key that merely begins with the key of an active row, as "wins_11" does with "wins_", is
    /// reported when it is set, since the row would not reset it.
    /// </summary>
    [Fact]
    public void AnActiveResetRowIsOnlyForTheValueThatItNames()
    {
        TimerResetDictionary.Instance.InitDictionary(["""{"id":1,"TimerKey":"wins_","isActive":true}""", """{"id":2,"TimerKey":"sweeps_"}"""]);
        DailyDataControl.I.SetData("sweeps_11", 1);
        Assert.Empty(game.Errors);
        DailyDataControl.I.SetData("wins_11", 1);
        Assert.Contains("'wins_11' is never reset", Assert.Single(game.Errors));
    }

    [Fact]
    public void CountdownsAreCorrectedAfterAClockThatWasAhead()
    {
        // Whole weeks keep the date a Wednesday, so the expected hours are the same at both ends
        // of the jump.
        const int TenYears = 520 * 7;
        AddRows(TimerResetDictionary.Instance, """{"id":1,"TimerCount":{"TimerHour":2},"TimerKey":"tries","TimerKeyNum":3,"isActive":true}""");
        ServerControl.I.DefaultListener();
        StartAt(Night.AddDays(TenYears));
        recordedEvents.Clear();
        RegisterCountdown("cargo", 7200);
        Assert.Equal((21, 23), GetHoursLeft());

        // As long as the device's clock is ahead, all countdowns follow that clock.
        SendServerTime();
        Assert.Equal((21, 23), GetHoursLeft());
        // Once the device agrees with the server, refreshes are worked out again from the right
        // date, while "cargo" and the supply box keep the time they had left.
        Runtime.Current.Device.UtcNow = Night;
        SendServerTime();
        Assert.Equal((21, 23), GetHoursLeft());
        Assert.Equal(1, GetSecondsLeft(MyGlobalEventType.CD_TimeRefreshFour) / 3600);
        Assert.Equal(5 * 24 + 1, GetSecondsLeft(MyGlobalEventType.CD_TimeRefreshMondayFour) / 3600);
        Assert.Equal((7200, 2 * SecondsPerDay), (GetSecondsLeft("cargo"), GetSecondsLeft("CD_SupplyBoxTimerPrefixUltimate")));

        // If the device's clock is behind, no countdown is put off or ended.
        Runtime.Current.Device.UtcNow = Night.AddDays(-TenYears);
        SendServerTime();
        Runtime.Current.Device.UtcNow = Night;
        SendServerTime();
        game.RunFrames(60);
        Assert.Empty(recordedEvents);

        static (int Midnight, int Table) GetHoursLeft() => (GetSecondsLeft(MyGlobalEventType.CD_TimeRefreshZero) / 3600, GetSecondsLeft("TimerReset_1") / 3600);

        static void SendServerTime() => MsgDispatcher.SendMessage(GlobalEventType.ReceiveServerTime, DateTools.ConvertDateTimeToLong_UTC(Night) * 1000);
    }

    [Fact]
    public void PlayTimeIsCountedPerPlayerAndDay()
    {
        // The stored 40 seconds are the start, and 121 frames add two whole seconds.
        PlayDataManager.Instance.SetData(StrConst.OnlineTime, 40);
        StartAt(Night);
        game.RunFrames(121);
        Assert.Equal((42, 42), (CountdownManager.Instance.OnlineTime, PlayDataControl.I.GetData(StrConst.OnlineTime)));

        PlayDataManager.Instance.SetData(StrConst.OnlineTime, 7);
        // Another player's data is now loaded. Counting must go on from that player's 7, not from
        // the 42 still held in the manager.
        CountdownManager.Instance.OnInit(null, isNewSave: true);
        game.RunFrames(60);
        Assert.Equal(8, PlayDataControl.I.GetData(StrConst.OnlineTime));
        // This passes 04:00, after which the day's play time starts again from 0.
        MoveClock(TimeSpan.FromHours(1));
        Assert.Equal(0, PlayDataControl.I.GetData(StrConst.OnlineTime));
    }

    /// <summary>
    /// A damaged save must not stop the login. Of two entries with the same name the first is kept:
    /// the second ended long ago and would leave no time for "sound".
    /// </summary>
    [Fact]
    public void DamagedCountdownsAreLeftOut()
    {
        StartAt(Night, new CountdownSaveData
        {
            userCDDataList =
            [
                new("sound", 2_000_000_000, "sound", null), new("sound", 1, "sound", null), null!, new("", 1, "nameless", null),
                new(MyGlobalEventType.CD_TimeRefreshZero, 1, "endless", null, 0),
            ],
        });
        Assert.Equal([MyGlobalEventType.CD_TimeRefreshZero], recordedEvents);
        Assert.True(GetSecondsLeft("sound") > 0);
        Assert.Equal(3, game.Errors.Count);
    }

    private static int GetSecondsLeft(string key) => (int)CountdownControl.GetCountdownTime(key);

    /// <summary>
    /// The name serves as key, event and argument. Removing the listener first keeps a repeated
    /// registration from recording an event twice; a negative number of seconds gives a countdown
    /// that is already over.
    /// </summary>
    private void RegisterCountdown(string name, int seconds)
    {
        MsgDispatcher.RemoveEventListener(name, RecordEvent);
        MsgDispatcher.AddEventListener(name, RecordEvent);
        CountdownControl.RegisterCDData(name, NowSeconds + seconds, name, [name]);
    }

    private void RecordEvent(object?[]? args) => recordedEvents.Add((string)args![0]!);

    // Moves the device's clock; the game follows it within a minute.
    private void MoveClock(TimeSpan by)
    {
        // The step starts from the game's own time, which the frames run so far have moved on.
        Runtime.Current.Device.UtcNow = Time.UtcNow + by;
        CountdownControl.Updata(60, 60);
        game.RunFrames(60);
    }

    private void StartAt(DateTime now, CountdownSaveData? saved = null)
    {
        recordedEvents.Clear();
        ConfigMgr.Instance.constSettingConfig.UltimateBoxCD = 48;
        Runtime.Current.Device.UtcNow = now;
        string[] refreshes = [MyGlobalEventType.CD_TimeRefreshZero, MyGlobalEventType.CD_TimeRefreshFour, MyGlobalEventType.CD_TimeRefreshMondayFour];
        // The listeners come before the login because refreshes can be sent during it.
        foreach (var refresh in refreshes)
            MsgDispatcher.AddEventListener(refresh, _ => recordedEvents.Add(refresh));
        // The manager loads the save before the control starts, and the login message comes last.
        CountdownManager.Instance.OnInit(saved, isNewSave: saved is null);
        CountdownControl.OnInit();
        MsgDispatcher.SendMessage("InitAfterLogin");
    }
}

using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class CountdownTests : IDisposable
{
    private const int Day = 86_400;

    // A Wednesday, at three in the morning.
    private static readonly DateTime Night = new(2026, 3, 4, 3, 0, 0, DateTimeKind.Utc);

    private readonly GameRun run = new();
    private readonly List<string> heard = [];

    private static CountdownControl Countdowns => CountdownControl.I;

    private static long Now => CountdownManager.UnitTime;

    public void Dispose() => run.Dispose();

    [Fact]
    public void RefreshesHappenOnceAfterAnyAbsence()
    {
        Begin(Night);
        Assert.Equal([MyGlobalEventType.CD_TimeRefreshZero], heard);
        Assert.Equal(
            (Day - 3 * 3600, 3600, 5 * Day + 3600),
            (Left(MyGlobalEventType.CD_TimeRefreshZero), Left(MyGlobalEventType.CD_TimeRefreshFour), Left(MyGlobalEventType.CD_TimeRefreshMondayFour)));
        Assert.Equal(2 * Day, Left("CD_SupplyBoxTimerPrefixUltimate"));

        MoveClock(TimeSpan.FromHours(1));
        Assert.Equal([MyGlobalEventType.CD_TimeRefreshZero, MyGlobalEventType.CD_TimeRefreshFour], heard);

        var text = JsonFieldSerializer.Write(CountdownManager.Instance.OnSave());
        run.Restart();
        Begin(Night.AddDays(6).AddHours(2), JsonFieldSerializer.Read<CountdownSaveData>(text));
        Assert.Equal([MyGlobalEventType.CD_TimeRefreshZero, MyGlobalEventType.CD_TimeRefreshFour, MyGlobalEventType.CD_TimeRefreshMondayFour], heard);
        Assert.Equal(
            (19 * 3600, 23 * 3600, 6 * Day - 3600),
            (Left(MyGlobalEventType.CD_TimeRefreshZero), Left(MyGlobalEventType.CD_TimeRefreshFour), Left(MyGlobalEventType.CD_TimeRefreshMondayFour)));
        Assert.Empty(run.Errors);
    }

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
        Assert.Equal(expected * Day + 4 * 3600 + 5 * 60 + 6, Countdowns.GetNextRefreshIntegralDate(new TimerBase(weekday, 4, 5, 6)) - DateTools.GetNowZero());
    }

    [Fact]
    public void AListenerMayChangeOtherCountdowns()
    {
        Begin(Night);
        heard.Clear();
        Register("first", 1);
        Register("second", 1);
        Register("third", 1000);
        Register("again", 1);
        MsgDispatcher.AddEventListener("first", static _ =>
        {
            Countdowns.RemoveCDData("second");
            Countdowns.AdvanceCDData("third", 1000, checkOnly: false);
            throw new InvalidOperationException("A listener failed.");
        });
        MsgDispatcher.AddEventListener("again", _ => Register("again", -1));
        run.Frame(70);
        Assert.Equal(["first", "third", "again"], heard);
        run.Frame(60);
        Assert.Equal(["first", "third", "again", "again"], heard);
        Assert.Contains("A listener failed.", Assert.Single(run.Errors));
    }

    [Fact]
    public void CountdownsAreQueriedAdvancedAndReplacedByName()
    {
        Begin(Night);
        heard.Clear();
        Register("free", 300);
        Register("free", 500);
        Assert.Contains("添加了已经存在的倒计时free", Assert.Single(run.Errors));
        Assert.Equal((300, Now + 300, true, 0), (Left("free"), Countdowns.GetCountdownEndTime("free"), Countdowns.CheckCDExist("free"), Left("none")));
        Assert.True(Countdowns.AdvanceCDData("free", 600, checkOnly: true));
        Assert.False(Countdowns.AdvanceCDData("free", 299, checkOnly: true));
        Assert.True(Countdowns.AdvanceCDData("none", 1, checkOnly: false));
        Assert.Equal(300, Left("free"));
        Assert.False(Countdowns.AdvanceCDData("free", 600, checkOnly: false));
        Assert.Equal(["free"], heard);

        // The new countdown is over already. It ends the old one at once, and itself a second later.
        Register("free", 300);
        Register("free", -1);
        Assert.Equal(["free", "free"], heard);
        Assert.Equal((0, false), (Left("free"), Countdowns.CheckCDExist("free")));
        Assert.Equal(3, heard.Count);
    }

    [Fact]
    public void AFailingListenerDoesNotStopTheDailyReset()
    {
        Put(ChapterDictionary.Instance, """{"id":1,"Missions":[1001]}""");
        DailyDataManager.Instance.SetData("DailySweepCount_1201", 3);
        MsgDispatcher.AddEventListener(MyGlobalEventType.UserData_PlayEvent, static _ => throw new InvalidOperationException("A listener failed."));
        Begin(Night.AddHours(2));
        Assert.Equal((0, 5), (DailyDataControl.I.GetData("DailySweepCount_1201"), PlayDataControl.I.GetData(StrConst.MilitaryRankGetExpCount)));
        Assert.Single(run.Errors);
    }

    [Fact]
    public void ValuesAreResetAsTheTableSays()
    {
        Put(TimerResetDictionary.Instance,
            """{"id":1,"TimerCount":{"TimerHour":4},"TimerKey":"tries","TimerKeyNum":3,"TimerMsgKey":"triesBack","isActive":true}""",
            """{"id":2,"TimerCount":{"TimerWeek":3,"TimerHour":4},"CompareKey":"week","TimerKey":"wins","isActive":true}""",
            """{"id":3,"TimerCount":{"TimerHour":4},"TimerKey":"kept","TimerKeyNum":-1,"TimerMsgKey":"silent","isActive":true}""",
            """{"id":4,"TimerCount":{"TimerHour":4},"TimerKey":"kept","TimerKeyNum":-2,"TimerMsgKey":"told","isActive":true}""",
            """{"id":5,"TimerCount":{"TimerHour":4},"TimerKey":"kept","TimerKeyNum":9}""",
            """{"id":6,"Type":1,"CompareKey":"cargo","TimerKey":"trips","TimerKeyNum":2,"isActive":true}""");
        Begin(Night);
        heard.Clear();
        foreach (var name in (string[])["triesBack", "silent", "told"])
            MsgDispatcher.AddEventListener(name, _ => heard.Add(name));
        foreach (var key in (string[])["tries", "wins", "kept", "trips"])
            DailyDataControl.I.SetData(key, 7);
        Register("cargo", 60);
        Assert.Equal((25 * 3600, 7 * Day + 3600, 0), (Left("TimerReset_1"), Left("week"), Left("TimerReset_5")));

        MoveClock(TimeSpan.FromHours(25));
        Assert.Equal([3, 7, 7, 2], new[] { "tries", "wins", "kept", "trips" }.Select(DailyDataControl.I.GetData));
        Assert.Equal(["cargo", "told", "triesBack"], heard.Except([MyGlobalEventType.CD_TimeRefreshZero, MyGlobalEventType.CD_TimeRefreshFour]).Order());
        Assert.InRange(Left("TimerReset_1"), Day - 60, Day);

        MoveClock(TimeSpan.FromDays(6));
        Assert.Equal(0, DailyDataControl.I.GetData("wins"));
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void AnActiveResetRowIsOnlyForTheValueThatItNames()
    {
        TimerResetDictionary.Instance.InitDictionary(["""{"id":1,"TimerKey":"wins_","isActive":true}""", """{"id":2,"TimerKey":"sweeps_"}"""]);
        DailyDataControl.I.SetData("sweeps_11", 1);
        Assert.Empty(run.Errors);
        DailyDataControl.I.SetData("wins_11", 1);
        Assert.Contains("'wins_11' is never reset", Assert.Single(run.Errors));
    }

    [Fact]
    public void CountdownsAreCorrectedAfterAClockThatWasAhead()
    {
        const int TenYears = 520 * 7;
        Put(TimerResetDictionary.Instance, """{"id":1,"TimerCount":{"TimerHour":2},"TimerKey":"tries","TimerKeyNum":3,"isActive":true}""");
        ServerControl.I.DefaultListener();
        Begin(Night.AddDays(TenYears));
        heard.Clear();
        Register("cargo", 7200);
        Assert.Equal((21, 23), HoursLeft());

        // As long as the device's clock is ahead, all countdowns follow that clock.
        TellTime();
        Assert.Equal((21, 23), HoursLeft());
        Runtime.Current.Device.UtcNow = Night;
        TellTime();
        Assert.Equal((21, 23), HoursLeft());
        Assert.Equal((1, 5 * 24 + 1), (Left(MyGlobalEventType.CD_TimeRefreshFour) / 3600, Left(MyGlobalEventType.CD_TimeRefreshMondayFour) / 3600));
        Assert.Equal((7200, 2 * Day), (Left("cargo"), Left("CD_SupplyBoxTimerPrefixUltimate")));

        // If the device's clock is behind, no countdown is put off or ended.
        Runtime.Current.Device.UtcNow = Night.AddDays(-TenYears);
        TellTime();
        Runtime.Current.Device.UtcNow = Night;
        TellTime();
        run.Frame(60);
        Assert.Empty(heard);

        static (int Midnight, int Table) HoursLeft() => (Left(MyGlobalEventType.CD_TimeRefreshZero) / 3600, Left("TimerReset_1") / 3600);

        static void TellTime() => MsgDispatcher.SendMessage(GlobalEventType.ReceiveServerTime, DateTools.ConvertDateTimeToLong_UTC(Night) * 1000);
    }

    [Fact]
    public void PlayTimeIsCountedPerPlayerAndDay()
    {
        PlayDataManager.Instance.SetData(StrConst.OnlineTime, 40);
        Begin(Night);
        run.Frame(121);
        Assert.Equal((42, 42), (CountdownManager.Instance.OnlineTime, PlayDataControl.I.GetData(StrConst.OnlineTime)));

        PlayDataManager.Instance.SetData(StrConst.OnlineTime, 7);
        CountdownManager.Instance.OnInit(null, isNewSave: true);
        run.Frame(60);
        Assert.Equal(8, PlayDataControl.I.GetData(StrConst.OnlineTime));
        MoveClock(TimeSpan.FromHours(1));
        Assert.Equal(0, PlayDataControl.I.GetData(StrConst.OnlineTime));
    }

    [Fact]
    public void DamagedCountdownsAreLeftOut()
    {
        Begin(Night, new CountdownSaveData
        {
            userCDDataList =
            [
                new("sound", 2_000_000_000, "sound", null), new("sound", 1, "sound", null), null!, new("", 1, "nameless", null),
                new(MyGlobalEventType.CD_TimeRefreshZero, 1, "endless", null, 0),
            ],
        });
        Assert.Equal([MyGlobalEventType.CD_TimeRefreshZero], heard);
        Assert.True(Left("sound") > 0);
        Assert.Equal(3, run.Errors.Count);
    }

    private static int Left(string key) => (int)Countdowns.GetCountdownTime(key);

    private void Register(string name, int seconds)
    {
        MsgDispatcher.RemoveEventListener(name, Hear);
        MsgDispatcher.AddEventListener(name, Hear);
        Countdowns.RegisterCDData(name, Now + seconds, name, [name]);
    }

    private void Hear(object?[]? args) => heard.Add((string)args![0]!);

    // Moves the device's clock; the game follows it within a minute.
    private void MoveClock(TimeSpan by)
    {
        Runtime.Current.Device.UtcNow = Time.UtcNow + by;
        Countdowns.Updata(60, 60);
        run.Frame(60);
    }

    private void Begin(DateTime now, CountdownSaveData? saved = null)
    {
        heard.Clear();
        ConfigMgr.Instance.constSettingConfig.UltimateBoxCD = 48;
        Runtime.Current.Device.UtcNow = now;
        string[] refreshes = [MyGlobalEventType.CD_TimeRefreshZero, MyGlobalEventType.CD_TimeRefreshFour, MyGlobalEventType.CD_TimeRefreshMondayFour];
        foreach (var refresh in refreshes)
            MsgDispatcher.AddEventListener(refresh, _ => heard.Add(refresh));
        CountdownManager.Instance.OnInit(saved, isNewSave: saved is null);
        Countdowns.OnInit();
        MsgDispatcher.SendMessage("InitAfterLogin");
    }
}

using CommonGameModule;
using CommonGameModule.Statistics;

namespace Pavik.Game.Tests;

public sealed class PlayerCounterTests : IDisposable
{
    private const int Key = 77;
    private const int Day = 86_400;

    private readonly GameRun run = new();
    private readonly List<string> heard = [];

    public PlayerCounterTests() => BeginGame();

    private static GameStatisticsControl Control => GameStatisticsControl.I;

    private static StatisticsTable Table => Control.Counters!;

    public void Dispose() => run.Dispose();

    [Fact]
    public void CounterMessagesCarryTheAmountOfChange()
    {
        Start();
        CommonMsgDispatcher.AddEventListener(StatisticsTable.MessageKey(Key), args => heard.Add(string.Join(' ', args!)));
        Table.AddEventCount(Key, 7, 5);
        Assert.Equal((0, 5, 0), (Table.GetEventCount(Key), Table.GetEventCount(Key, 7), Table.GetEventCount(Key, 8)));
        Table.SetEventCount(Key, 9);
        Table.SetEventCount(Key, 7, 2);
        Table.SetEventCount(Key, 0);
        Table.SetEventCount(Key, 0);
        Table.SetEventCount(Key, 0, 9);
        Assert.Equal((9, 9), (Table.GetEventCount(Key), Table.GetEventCount(Key, 7)));
        MsgDispatcher.SendMessage(GameStatisticsControl.StatisticsEventSet, Key, "12");
        MsgDispatcher.SendMessage(GameStatisticsControl.StatisticsEventSet, Key, "odd");
        MsgDispatcher.SendMessage(GameStatisticsControl.StatisticsEventSet, Key, 3, 4);
        Assert.Equal(["5 7 77", "9 77", "-3 7 77", "-9 77", "0 77", "9 0 77", "3 77", "3 4 77"], heard);
    }

    [Fact]
    public void GameValuesComeFromCountersOrRegisteredFunctions()
    {
        Assert.Equal(0, Control.GameValue(Key));
        Start();
        Table.SetEventCount(Key, 9);
        Table.AddEventCount(Key, 12, 5);
        Assert.Equal((9, 9, 5, 0), (Control.GameValue(Key), Control.GameValue(Key, 0), Control.GameValue(Key, "12"), Control.GameValue(Key, 1, 2)));
        Assert.Single(run.Errors);
        MsgDispatcher.SendMessage(GameStatisticsControl.StatisticsEventRegister, Key, (Func<object[], long>)(static args => args.Length));
        Control.RegisteredValueFunc(Key, static _ => 99);
        Assert.Equal(2, Control.GameValue(Key, 1, 2));
        Assert.Equal(TimeHelper.ToTimestampLong(Time.LocalNow), Control.GameValue(StatisticsEvent.Date));
    }

    [Theory]
    [InlineData("Item_ItemChange", new object[] { 5, -3L }, StatisticsEvent.ItemsConsume, 5, 3)]
    [InlineData("Item_ItemChange", new object[] { 5, 4L }, StatisticsEvent.ItemsGet, 5, 4)]
    [InlineData("ItemUI_ProductReward", new object[] { 6, 2, 8 }, StatisticsEvent.StoreBuyTimes, 8, 2)]
    [InlineData("ItemUI_ProductReward", new object[] { 6, 2 }, StatisticsEvent.BuyShopTimes, 6, 2)]
    [InlineData(GlobalEventType.AdsPlayCallBack, new object[] { true }, StatisticsEvent.TodayAD, 0, 1)]
    [InlineData(GlobalEventType.AdsPlayCallBack, new object[] { false }, StatisticsEvent.TodayAD, 0, 0)]
    [InlineData(GlobalEventType.ShowInterst, null, StatisticsEvent.AddUpInsertTimes, 0, 1)]
    public void GameEventsChangeTheirCounters(string name, object[]? args, int key, int sub, long expected)
    {
        Start();
        MsgDispatcher.SendMessage(name, args);
        Assert.Equal(expected, Table.GetEventCount(key, sub));
    }

    [Fact]
    public void DailyCountersResetEachDayAndOtherCountersAreKept()
    {
        Start();
        CommonMsgDispatcher.SendMessage("CommonModule_Activity_Lunch", 4);
        Table.SetEventCount(StatisticsEvent.TodayAD, 3);
        run.Frame(70);
        Assert.Equal((1, 0), (Table.GetEventCount(StatisticsEvent.AddUpLoginDays), Table.GetEventCount(StatisticsEvent.TodayAD)));
        DataManagerPool.Instance.SaveData();

        run.Restart();
        BeginGame();
        Runtime.Current.Device.UtcNow = Time.UtcNow.AddDays(2);
        Start();
        run.Frame(70);
        Assert.Equal((2, 2, 2), (Count(StatisticsEvent.LoginTimes), Count(StatisticsEvent.AddUpLoginDays), Count(StatisticsEvent.LaunchLoginDays)));
        Assert.Equal(1, Control.GameValue(StatisticsEvent.ActivityLaunchTimes, 4));

        static long Count(int key) => Table.GetEventCount(key);
    }

    [Theory]
    [InlineData("""{"datas":[{"StatisticsEvent":77,"count":5}]}""", 5, 0)]
    [InlineData("damaged", 0, 1)]
    public void OldRecordsAreReadAndDamagedRecordsStartAtZero(string saved, long expected, int errors)
    {
        FileCryptoHelper.SaveLocalDataFile("CommonGameModuleGameStatisticsManager", saved, isOfUser: true);
        var begun = 0;
        Control.OnInit(() => begun++);
        Assert.Equal((expected, 1, errors), (Table.GetEventCount(Key), begun, run.Errors.Count));
    }

    [Theory]
    [InlineData(0, null, "05 00:00")]
    [InlineData(6, null, "04 06:00")]
    [InlineData(0, "2025-03-05 00:00", null)]
    [InlineData(6, "2025-03-04 06:00", null)]
    public void AMissedDailyRefreshRunsOnceAfterwards(int hour, string? last, string? expected)
    {
        Runtime.Current.Device.UtcNow += DateTime.Parse("2025-03-05 04:00") - Time.LocalNow;
        var left = 0L;
        RefreshDelegate refresh = time => heard.Add(TimeHelper.ToDateTime(time).ToString("dd HH:mm"));
        RefreshDelegate countdown = time => left = time;
        var schedules = TimeToRefreshControl.I;
        schedules.AddRefreshHandle(hour, last is null ? 0 : TimeHelper.ToTimestampLong(DateTime.Parse(last)), refresh, countdown, Day);
        run.Frame(130);
        Assert.Equal(expected is null ? [] : [expected], heard);
        Assert.Equal(hour == 0 ? 20 : 2, Math.Round(left / 3_600_000d));

        schedules.RemoveRefreshHandle(hour, refresh, countdown);
        left = 0;
        run.Frame(70);
        Assert.Equal(0, left);
    }

    [Fact]
    public void RefreshHandlersReceiveAndAreRemovedByTheirArguments()
    {
        object[] mine = ["mine"];
        RefreshDelegateV2 tell = (_, args) => heard.Add(string.Join(' ', args));
        var schedules = TimeToRefreshControl.I;
        var today = TimeHelper.ToTimestampLong(Time.LocalNow.Date);
        schedules.AddRefreshHandleV2(0, today, tell, tell, Day, mine);
        schedules.AddRefreshHandleV2(0, today, tell, tell, Day, null);
        run.Frame(61);
        schedules.RemoveRefreshHandleV2(0, today, null, null, Day, mine);
        run.Frame(60);
        Assert.Equal(["mine", "", ""], heard);
    }

    private static void BeginGame()
    {
        AppSetting.MineGameName = "Pavik";
        GamePath.Instance.FindMineGamePath();
        DataManagerPool.Instance.OnInit();
    }

    private static void Start() => Control.OnInit(null);
}

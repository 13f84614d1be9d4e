namespace Pavik.Game.Tests;

public sealed class TimeModuleTests : IDisposable
{
    private readonly GameRun run = new();
    private readonly TimeModule module = new();
    private readonly List<string> told = [];

    public TimeModuleTests()
    {
        module.Init([]);
        module.Start();
    }

    public void Dispose() => run.Dispose();

    [Fact]
    public void LoopTimersTellTheSecondsSinceTheirLastCall()
    {
        var id = module.AddLoopTimer(1, seconds => told.Add($"real {seconds}"), start: true, useTimeScale: false);
        module.AddLoopTimer(1.5f, false, useTimeScale: true, start: true, seconds => told.Add($"scaled {seconds}"));
        Update(0.3f, 3);
        module.Update(1.5f, 1.5f);
        Assert.Equal(["scaled 1.5"], told);
        Update(0.3f, 1);
        Assert.Equal(["scaled 1.5", "real 1"], told);

        Update(0.3f, 1);
        module.RemoveLoopTimer(id, seconds => told.Add($"removed at {seconds}"));
        Update(0.3f, 9);
        Assert.Equal(["removed at 0", "scaled 1.5", "scaled 1.5"], told[2..]);
    }

    [Fact]
    public void AGamePauseReportsALoopTimersStepAndKeepsItsTotal()
    {
        var id = module.AddLoopTimer(30, useGamePause: true, seconds => told.Add($"{seconds}"), start: true, useTimeScale: true);
        Update(12.7f, 1);
        MsgDispatcher.SendMessage(GlobalEventType.NewGamePause, true, PauseSource.AppFocus);
        MsgDispatcher.SendMessage(GlobalEventType.NewGamePause, false, PauseSource.AppFocus);
        Update(29, 1);
        Assert.Equal(["12"], told);
        Assert.Equal(41, module.GetLoopTimerValue(id));
    }

    [Fact]
    public void EngineTimersPauseWithoutFocus()
    {
        module.AddEngineEverySecondTimer(useTimeScale: true, () => told.Add("second"));
        MsgDispatcher.SendMessage(GlobalEventType.GameFocus, false);
        Update(1, 3);
        Assert.Empty(told);
        module.Shutdown();
        module.Init([]);
        module.Start();
        Assert.Equal(1, module.AddEngineEverySecondTimer(useTimeScale: true, () => told.Add("second")));
        Update(1, 3);
        Assert.Equal(3, told.Count);
    }

    [Fact]
    public void TimersRemovedInTheirFirstFrameNeverRun()
    {
        module.RemoveLoopTimer(module.AddLoopTimer(1, _ => told.Add("loop"), start: true, useTimeScale: true));
        module.RemoveEngineTimer(module.AddEngineEveryMinuteTimer(true, () => told.Add("engine")));
        module.RemoveTime(module.SetCountDown(0, _ => told.Add("clock")));
        Update(60, 2);
        Assert.Empty(told);
    }

    [Fact]
    public void EngineTimersLoseNoTimeAndEndTheirPerSecondCallback()
    {
        module.AddEngineEverySecondTimer(true, () => told.Add("second"));
        Update(0.4f, 5);
        Assert.Equal(["second", "second"], told);

        told.Clear();
        module.AddEngineTimer(2, true, () => told.Add("over"), everySecond: () => told.Add("companion"));
        Update(0.5f, 1);
        Update(1, 1);
        told.Clear();
        Update(0.5f, 8);
        Assert.Equal(["companion", "over"], told.Where(static text => text != "second"));
    }

    [Fact]
    public void PerSecondCallsComeBeforeTimersThatEndInTheSameFrame()
    {
        module.AddEngineEveryMinuteTimer(true, () => told.Add("minute"));
        module.AddEngineTimer(60, true, () => told.Add("over"));
        module.AddEngineEverySecondTimer(true, () => told.Add("second"));
        Update(60, 1);
        Assert.Equal(["second", "over", "minute"], told);
    }

    [Fact]
    public void ACountdownTellsTheSecondsLeftAndItsEnd()
    {
        Assert.Equal(-1, module.SetCountDown(3, null));
        var id = module.SetCountDown(3, id => told.Add($"{id} over"), (_, left) => told.Add($"{left}"));
        Assert.Equal(1, id);
        module.SetCountDown(3_000_000, _ => told.Add("far too early"));
        RunSeconds(5);
        Assert.Equal(["2", "1", "0", "1 over"], told);
    }

    [Fact]
    public void AFailingTimerDoesNotStopTheOthersAndStillEnds()
    {
        module.SetCountDown(0, _ => Fail("countdown"));
        module.SetCountDown(0, _ => told.Add("countdown"));
        module.SetEveryMilliSecond((_, _) => Fail("milliseconds"), 1);
        module.SetEveryMilliSecond((_, _) => told.Add("milliseconds"), 1);
        module.AddLoopTimer(1, _ => Fail("loop"), start: true, useTimeScale: true);
        module.AddLoopTimer(1, _ => told.Add("loop"), start: true, useTimeScale: true);
        module.AddEngineTimer(1, true, () => Fail("engine"), _ => Fail("progress"));
        module.AddEngineTimer(1, true, () => told.Add("engine"));
        Update(1, 1);
        Assert.Equal(
            ["countdown fails", "countdown", "milliseconds fails", "milliseconds", "loop fails", "loop", "progress fails", "engine fails", "engine"], told);

        void Fail(string name)
        {
            told.Add(name + " fails");
            throw new InvalidOperationException(name);
        }
    }

    [Fact]
    public void RepeatedCallsGoOnWhenTheClockIsSetBack()
    {
        RunSeconds(1);
        module.SetEverySecond((_, _) => told.Add("second"), 1);
        module.SetEveryMinute((_, _) => told.Add("minute"), 1);
        Runtime.Current.Device.UtcNow = Time.UtcNow.AddHours(-1);
        RunSeconds(5);
        Assert.InRange(told.Count, 4, 5);
        RunSeconds(57);
        Assert.Single(told, "minute");
    }

    [Fact]
    public void TheTimeOfTheNextMidnightStaysTheSameAllDay()
    {
        var midnight = TimeModule.GetToDayZeroTime();
        Assert.Equal(Time.LocalNow.Date.AddDays(1), TimeHelper.ToDateTime(midnight));
        Runtime.Current.Device.UtcNow = Time.UtcNow.Date.AddHours(23);
        Assert.Equal(midnight, TimeModule.GetToDayZeroTime());
        Assert.Equal(midnight + 86400, TimeModule.GetNextDayTwoTime());
    }

    private void Update(float elapsed, int times)
    {
        for (var i = 0; i < times; i++)
            module.Update(elapsed, elapsed);
    }

    private void RunSeconds(int seconds)
    {
        for (var i = 0; i < seconds * 60; i++)
        {
            run.Frame();
            module.Update(Time.Delta, Time.UnscaledDelta);
        }
    }
}

/*
 * Checks a TimeModule's loop timers, engine timers, countdowns and repeated calls by driving the
 * module by hand. xUnit builds a new instance of the class for each test, so the constructor's
 * Init and Start provide a fresh module. Callbacks write short texts to recordedEvents, and the
 * asserts compare that list, usually with its order. Update feeds chosen frame lengths straight to
 * the module, while RunSeconds also moves the game's clock.
 */
namespace Pavik.Game.Tests;

public sealed class TimeModuleTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly TimeModule module = new();
    private readonly List<string> recordedEvents = [];

    public TimeModuleTests()
    {
        module.Init([]);
        module.Start();
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void LoopTimersTellTheSecondsSinceTheirLastCall()
    {
        var id = module.AddLoopTimer(1, seconds => recordedEvents.Add($"real {seconds}"), start: true, useTimeScale: false);
        module.AddLoopTimer(1.5f, false, useTimeScale: true, start: true, seconds => recordedEvents.Add($"scaled {seconds}"));
        // Three frames of 0.3 bring both timers to 0.9 seconds. The frame of 1.5 seconds then
        // makes the scaled timer report, but the unscaled one only reports after the next short
        // frame.
        Update(0.3f, 3);
        module.Update(1.5f, 1.5f);
        Assert.Equal(["scaled 1.5"], recordedEvents);
        Update(0.3f, 1);
        Assert.Equal(["scaled 1.5", "real 1"], recordedEvents);

        Update(0.3f, 1);
        module.RemoveLoopTimer(id, seconds => recordedEvents.Add($"removed at {seconds}"));
        Update(0.3f, 9);
        Assert.Equal(["removed at 0", "scaled 1.5", "scaled 1.5"], recordedEvents[2..]);
    }

    [Fact]
    public void AGamePauseReportsALoopTimersStepAndKeepsItsTotal()
    {
        var id = module.AddLoopTimer(30, useGamePause: true, seconds => recordedEvents.Add($"{seconds}"), start: true, useTimeScale: true);
        Update(12.7f, 1);
        MsgDispatcher.SendMessage(GlobalEventType.NewGamePause, true, PauseSource.AppFocus);
        MsgDispatcher.SendMessage(GlobalEventType.NewGamePause, false, PauseSource.AppFocus);
        // The pause made the timer report 12 whole seconds and begin a new step. These 29 seconds
        // stay below 30, so no second report comes, yet the total is 12 + 29 = 41.
        Update(29, 1);
        Assert.Equal(["12"], recordedEvents);
        Assert.Equal(41, module.GetLoopTimerValue(id));
    }

    [Fact]
    public void EngineTimersPauseWithoutFocus()
    {
        module.AddEngineEverySecondTimer(useTimeScale: true, () => recordedEvents.Add("second"));
        MsgDispatcher.SendMessage(GlobalEventType.GameFocus, false);
        Update(1, 3);
        Assert.Empty(recordedEvents);
        // Shut down while the focus is still lost: the restart must forget that state and the old
        // timer. Ids begin at 1 again, and three seconds give 3 calls, not 6.
        module.Shutdown();
        module.Init([]);
        module.Start();
        Assert.Equal(1, module.AddEngineEverySecondTimer(useTimeScale: true, () => recordedEvents.Add("second")));
        Update(1, 3);
        Assert.Equal(3, recordedEvents.Count);
    }

    [Fact]
    public void TimersRemovedInTheirFirstFrameNeverRun()
    {
        module.RemoveLoopTimer(module.AddLoopTimer(1, _ => recordedEvents.Add("loop"), start: true, useTimeScale: true));
        module.RemoveEngineTimer(module.AddEngineEveryMinuteTimer(true, () => recordedEvents.Add("engine")));
        module.RemoveTime(module.SetCountDown(0, _ => recordedEvents.Add("clock")));
        Update(60, 2);
        Assert.Empty(recordedEvents);
    }

    [Fact]
    public void EngineTimersLoseNoTimeAndEndTheirPerSecondCallback()
    {
        module.AddEngineEverySecondTimer(true, () => recordedEvents.Add("second"));
        // The first call comes at 1.2 seconds. Only because the extra 0.2 is kept does the fifth
        // frame complete the second one.
        Update(0.4f, 5);
        Assert.Equal(["second", "second"], recordedEvents);

        recordedEvents.Clear();
        module.AddEngineTimer(2, true, () => recordedEvents.Add("over"), everySecond: () => recordedEvents.Add("companion"));
        Update(0.5f, 1);
        Update(1, 1);
        recordedEvents.Clear();
        // The new timer stands at 1.5 of 2 seconds, so the first of these frames brings its last
        // per-second call and then its end. The other seven must add nothing to them.
        Update(0.5f, 8);
        Assert.Equal(["companion", "over"], recordedEvents.Where(static text => text != "second"));
    }

    [Fact]
    public void PerSecondCallsComeBeforeTimersThatEndInTheSameFrame()
    {
        module.AddEngineEveryMinuteTimer(true, () => recordedEvents.Add("minute"));
        module.AddEngineTimer(60, true, () => recordedEvents.Add("over"));
        module.AddEngineEverySecondTimer(true, () => recordedEvents.Add("second"));
        // The timers were added in the reverse of the expected order, so the module decides it.
        // One frame of 60 seconds gives a single per-second call, not 60.
        Update(60, 1);
        Assert.Equal(["second", "over", "minute"], recordedEvents);
    }

    [Fact]
    public void ACountdownTellsTheSecondsLeftAndItsEnd()
    {
        // A countdown without an end callback is refused with -1 and uses up no id, as the next
        // one gets 1.
        Assert.Equal(-1, module.SetCountDown(3, null));
        var id = module.SetCountDown(3, id => recordedEvents.Add($"{id} over"), (_, left) => recordedEvents.Add($"{left}"));
        Assert.Equal(1, id);
        // In milliseconds this is 3,000,000,000, more than the 2,147,483,647 an int can hold.
        module.SetCountDown(3_000_000, _ => recordedEvents.Add("far too early"));
        RunSeconds(5);
        Assert.Equal(["2", "1", "0", "1 over"], recordedEvents);
    }

    [Fact]
    public void AFailingTimerDoesNotStopTheOthersAndStillEnds()
    {
        module.SetCountDown(0, _ => Fail("countdown"));
        module.SetCountDown(0, _ => recordedEvents.Add("countdown"));
        module.SetEveryMilliSecond((_, _) => Fail("milliseconds"), 1);
        module.SetEveryMilliSecond((_, _) => recordedEvents.Add("milliseconds"), 1);
        module.AddLoopTimer(1, _ => Fail("loop"), start: true, useTimeScale: true);
        module.AddLoopTimer(1, _ => recordedEvents.Add("loop"), start: true, useTimeScale: true);
        module.AddEngineTimer(1, true, () => Fail("engine"), _ => Fail("progress"));
        module.AddEngineTimer(1, true, () => recordedEvents.Add("engine"));
        Update(1, 1);
        // Also fixes the order of the timer kinds within a frame. An engine timer whose progress
        // callback throws still reaches its end callback.
        Assert.Equal(
            [
                "countdown fails", "countdown", "milliseconds fails", "milliseconds",
                "loop fails", "loop", "progress fails", "engine fails", "engine",
            ],
            recordedEvents);

        void Fail(string name)
        {
            recordedEvents.Add(name + " fails");
            throw new InvalidOperationException(name);
        }
    }

    [Fact]
    public void RepeatedCallsGoOnWhenTheClockIsSetBack()
    {
        RunSeconds(1);
        module.SetEverySecond((_, _) => recordedEvents.Add("second"), 1);
        module.SetEveryMinute((_, _) => recordedEvents.Add("minute"), 1);
        // A next call stored as a clock time would now lie an hour ahead. One of the five calls
        // may be lost to the jump.
        Runtime.Current.Device.UtcNow = Time.UtcNow.AddHours(-1);
        RunSeconds(5);
        Assert.InRange(recordedEvents.Count, 4, 5);
        RunSeconds(57);
        Assert.Single(recordedEvents, "minute");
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
        // Counts on 60 frames a second. The game's frame comes first, so that the module gets the
        // deltas of that frame.
        for (var i = 0; i < seconds * 60; i++)
        {
            game.RunFrames();
            module.Update(Time.Delta, Time.UnscaledDelta);
        }
    }
}

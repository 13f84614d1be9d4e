/*
 * Measures the parts of the framework that run callbacks: update handles, timers and messages. One
 * action swaps the registered handles every frame, the other keeps them and adds timers and a
 * flood of messages. The callbacks only change a counter, so the time goes to the framework's own
 * bookkeeping.
 */
namespace Pavik.Bench;

internal static class FrameworkBenchmark
{
    private const int TimerCount = 1000;
    private const int UpdateHandleCount = 1000;
    private const int EventCount = 10_000;

    /// <summary>Removes all callbacks in each frame, and adds new ones in their place.</summary>
    public static Action PrepareUpdateHandleRemoval()
    {
        var runtime = new Runtime(new RuntimeOptions { FixedFrameRate = 60, Seed = 1 });
        var calls = 0;
        // Twice as many as are registered at once: one half is active while the other waits to
        // replace it.
        var handles = Enumerable.Range(0, UpdateHandleCount * 2).Select(number => new UpdateHandle(() => calls += number)).ToArray();
        var first = 0;
        foreach (var handle in handles.AsSpan(0, UpdateHandleCount))
            UpdateManager.AddHandle(handle);

        return () =>
        {
            foreach (var handle in handles.AsSpan(first, UpdateHandleCount))
                UpdateManager.RemoveHandle(handle);
            // Switches between 0 and 1000, so the half just removed is the one added in the next
            // call.
            first = UpdateHandleCount - first;
            foreach (var handle in handles.AsSpan(first, UpdateHandleCount))
                UpdateManager.AddHandle(handle);
            runtime.RunFrame([]);
        };
    }

    public static Action Prepare()
    {
        var runtime = new Runtime(new RuntimeOptions { FixedFrameRate = 60, Seed = 1 });
        var calls = 0;
        var timers = new TimeModule();
        timers.Init([]);
        // Each round adds four timers, one of each kind, so 250 rounds make 1000.
        for (var i = 0; i < TimerCount / 4; i++)
        {
            timers.AddLoopTimer(0.5f, useGamePause: true, useTimeScale: true, start: true, _ => calls++);
            timers.AddEngineEverySecondTimer(useTimeScale: false, () => calls++);
            // An hour, or 216,000 frames at 60 a second, so the countdown stays active throughout
            // a shorter run.
            timers.SetCountDownByMillisecond(3_600_000, _ => calls++, (_, _) => calls++);
            timers.SetEverySecond((_, _) => calls++, 1);
        }

        for (var i = 0; i < UpdateHandleCount; i++)
            UpdateManager.AddHandle(() => calls++);
        object?[] arguments = [1];
        MsgDispatcher.ClearEvent();
        MsgDispatcher.AddEventListener("UserData_Change", _ => calls++);

        return () =>
        {
            runtime.RunFrame([]);
            // This module was created here, so it is driven by hand, after the frame has set the
            // times.
            timers.Update(Time.Delta, Time.UnscaledDelta);
            for (var i = 0; i < EventCount; i++)
                MsgDispatcher.SendMessage("UserData_Change", arguments);
        };
    }
}

/*
 * Prepares two loads for the callback code of the framework. PrepareRemoving replaces 1000 update
 * handles in every call, while Prepare leaves its handles in place and also drives timers and
 * sends 10,000 messages per call. Both run one frame of a new runtime each time.
 */
namespace Pavik.Bench;

internal static class FrameworkMeasurement
{
    private const int Timers = 1000;
    private const int Handles = 1000;
    private const int Events = 10_000;

    /// <summary>Removes all callbacks in each frame, and adds new ones in their place.</summary>
    public static Action PrepareRemoving()
    {
        var runtime = new Runtime(new RuntimeOptions { StepsPerSecond = 60, Seed = 1 });
        var calls = 0;
        // Every handle is an object of its own, created ahead, so the measured calls make no new
        // ones.
        var handles = Enumerable.Range(0, Handles * 2).Select(number => new UpdateHandle(() => calls += number)).ToArray();
        var first = 0;
        foreach (var handle in handles.AsSpan(0, Handles))
            UpdateManager.AddHandle(handle);

        return () =>
        {
            // Removes the active half before adding the other, so 1000 handles are registered
            // whenever the frame runs.
            foreach (var handle in handles.AsSpan(first, Handles))
                UpdateManager.RemoveHandle(handle);
            first = Handles - first;
            foreach (var handle in handles.AsSpan(first, Handles))
                UpdateManager.AddHandle(handle);
            runtime.RunFrame([]);
        };
    }

    public static Action Prepare()
    {
        var runtime = new Runtime(new RuntimeOptions { StepsPerSecond = 60, Seed = 1 });
        var calls = 0;
        var timers = new TimeModule();
        timers.Init([]);
        // A round adds one timer of each of four kinds, hence the division: 250 rounds for 1000
        // timers.
        for (var i = 0; i < Timers / 4; i++)
        {
            timers.AddLoopTimer(0.5f, useGamePause: true, useTimeScale: true, start: true, _ => calls++);
            timers.AddEngineEverySecondTimer(useTimeScale: false, () => calls++);
            timers.SetCountDownByMillisecond(3_600_000, _ => calls++, (_, _) => calls++);
            timers.SetEverySecond((_, _) => calls++, 1);
        }

        for (var i = 0; i < Handles; i++)
            UpdateManager.AddHandle(() => calls++);
        // Shared by all messages, so that no array is created for each one.
        object?[] arguments = [1];
        // Drops listeners registered earlier in the process, which would otherwise be called for
        // these messages too.
        MsgDispatcher.ClearEvent();
        MsgDispatcher.AddEventListener("UserData_Change", _ => calls++);

        return () =>
        {
            runtime.RunFrame([]);
            timers.Update(Time.Delta, Time.UnscaledDelta);
            for (var i = 0; i < Events; i++)
                MsgDispatcher.SendMessage("UserData_Change", arguments);
        };
    }
}

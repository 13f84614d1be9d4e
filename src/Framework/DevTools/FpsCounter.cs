using System.Globalization;

namespace CommonGameModule.Debugger;

/// <summary>Measures the frames per second, with a new result after each interval.</summary>
public sealed class FpsCounter
{
    private int frameCount;
    private float measuredSeconds;
    private float secondsUntilResult;

    /// <param name="interval">The time between two results, in real seconds.</param>
    public FpsCounter(float interval) => UpdateInterval = interval;

    /// <summary>The length of an interval in real seconds. Changing it restarts the measurement.</summary>
    public float UpdateInterval
    {
        get;
        set
        {
            if (value <= 0)
            {
                CLog.Error("FpsCounter:Update interval is invalid.");
                return;
            }

            field = value;
            CurrentFps = 0;
            frameCount = 0;
            measuredSeconds = 0;
            secondsUntilResult = 0;
        }
    }

    /// <summary>The result of the last measurement. The first one is made in the first frame.</summary>
    public float CurrentFps { get; private set; }

    /// <param name="elapsed">Real seconds since the last frame.</param>
    public void Update(float elapsed)
    {
        frameCount++;
        measuredSeconds += elapsed;
        secondsUntilResult -= elapsed;
        if (secondsUntilResult > 0)
            return;
        CurrentFps = measuredSeconds > 0 ? frameCount / measuredSeconds : 0;
        frameCount = 0;
        measuredSeconds = 0;
        secondsUntilResult += UpdateInterval;
    }

    /// <summary>Logs the frame rate and the memory in bytes: how much is used, and how much the program has reserved.</summary>
    /// <param name="title">The beginning of the log line, which says who reports this.</param>
    public void LogReport(string title) => Log.Info(string.Create(
        CultureInfo.InvariantCulture,
        $"{title}: FPS:{CurrentFps:F2} 游戏内存:{GC.GetTotalMemory(forceFullCollection: false)} /{GC.GetGCMemoryInfo().TotalCommittedBytes}"));
}

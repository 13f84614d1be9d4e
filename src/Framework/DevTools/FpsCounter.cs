using System.Globalization;

namespace CommonGameModule.Debugger;

/// <summary>Frames per second, measured anew at each interval.</summary>
public sealed class FpsCounter
{
    private int frames;
    private float seconds;
    private float secondsLeft;

    /// <param name="interval">In real seconds.</param>
    public FpsCounter(float interval) => UpdateInterval = interval;

    /// <summary>In real seconds; another one begins anew.</summary>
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
            (CurrentFps, frames, seconds, secondsLeft) = (0, 0, 0, 0);
        }
    }

    /// <summary>As of the last measurement; the first frame is one.</summary>
    public float CurrentFps { get; private set; }

    /// <param name="elapsed">Real seconds since the last frame.</param>
    public void Update(float elapsed)
    {
        frames++;
        seconds += elapsed;
        secondsLeft -= elapsed;
        if (secondsLeft > 0)
            return;
        CurrentFps = seconds > 0 ? frames / seconds : 0;
        (frames, seconds) = (0, 0);
        secondsLeft += UpdateInterval;
    }

    /// <summary>Writes how fast the game runs, and its memory in bytes: what it uses of what it holds.</summary>
    /// <param name="title">Who tells it.</param>
    public void Report(string title) => Log.Info(string.Create(
        CultureInfo.InvariantCulture,
        $"{title}: FPS:{CurrentFps:F2} 游戏内存:{GC.GetTotalMemory(forceFullCollection: false)} /{GC.GetGCMemoryInfo().TotalCommittedBytes}"));
}

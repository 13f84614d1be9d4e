namespace VexaSDK;

/// <summary>Counts the played time in real seconds. It reports the time every half a minute, when it is paused, and when it stops.</summary>
/// <param name="triggerTimerStep">Called with the whole seconds since the last call, and the whole seconds since the start.</param>
public sealed class Timer(Action<int, int> triggerTimerStep)
{
    private const float ReportIntervalSeconds = 30;

    // A longer frame does not count as play time, because the program stood still or its window was hidden.
    private const float MaxFrameSeconds = 1;

    private double totalTime;
    private double unreportedSeconds;
    private bool isStarted;
    private bool isPaused;

    /// <summary>Whole seconds since the start.</summary>
    public int TotalTime => (int)totalTime;

    /// <summary>Starts to count from 0.</summary>
    public void Start()
    {
        totalTime = 0;
        unreportedSeconds = 0;
        isStarted = true;
        isPaused = false;
    }

    /// <summary>To be called once in each frame.</summary>
    public void Update()
    {
        if (!isStarted || isPaused || Time.UnscaledDelta > MaxFrameSeconds)
            return;
        unreportedSeconds += Time.UnscaledDelta;
        totalTime += Time.UnscaledDelta;
        if (unreportedSeconds >= ReportIntervalSeconds)
            RunStep();
    }

    public void Pause()
    {
        if (!isStarted)
            return;
        isPaused = true;
        RunStep();
    }

    public void Continue() => isPaused = false;

    public void Stop()
    {
        if (!isStarted)
            return;
        RunStep();
        isStarted = false;
        isPaused = false;
        totalTime = 0;
    }

    private void RunStep()
    {
        var step = (int)unreportedSeconds;
        unreportedSeconds = 0;
        if (step > 0)
            triggerTimerStep(step, TotalTime);
        else
            CLog.ReportLog("上报：计时器步长为0，不触发回调");
    }
}

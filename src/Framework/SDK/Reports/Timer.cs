namespace VexaSDK;

/// <summary>Counts real seconds while it runs, and tells of them every half a minute, when it is paused and when it stops.</summary>
/// <param name="triggerTimerStep">Hears the whole seconds since it was last told, and those since the start.</param>
public sealed class Timer(Action<int, int> triggerTimerStep)
{
    private const float StepSeconds = 30;

    // A frame that took longer was no play: the program stood still, or the window lay hidden.
    private const float LongestFrame = 1;

    private double totalTime;
    private double stepTime;
    private bool isStarted;
    private bool isPaused;

    /// <summary>Whole seconds since the start.</summary>
    public int TotalTime => (int)totalTime;

    /// <summary>From 0.</summary>
    public void Start() => (totalTime, stepTime, isStarted, isPaused) = (0, 0, true, false);

    /// <summary>Once a frame.</summary>
    public void Update()
    {
        if (!isStarted || isPaused || Time.UnscaledDelta > LongestFrame)
            return;
        stepTime += Time.UnscaledDelta;
        totalTime += Time.UnscaledDelta;
        if (stepTime >= StepSeconds)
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
        (isStarted, isPaused, totalTime) = (false, false, 0);
    }

    private void RunStep()
    {
        var step = (int)stepTime;
        stepTime = 0;
        if (step > 0)
            triggerTimerStep(step, TotalTime);
        else
            CLog.ReportLog("上报：计时器步长为0，不触发回调");
    }
}

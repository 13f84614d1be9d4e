namespace Ferrox;

/// <summary>A timer that calls back after each step, with the seconds since the last call.</summary>
internal sealed class LoopTimer(int id, float loopSteepTime, bool useTimeScale, Action<float> callback) : FrameTimer(id, useTimeScale)
{
    /// <summary>Whether a pause of the game ends the current step early, so that the callback gets its time.</summary>
    public bool UseGamePause { get; init; }

    public bool IsPaused { get; set; }

    /// <summary>Seconds counted in the present step.</summary>
    public float StepElapsed { get; private set; }

    /// <summary>Seconds counted since the start or the last full reset.</summary>
    public float TotalTime { get; private set; }

    public void Advance(float elapsed, float realElapsed)
    {
        if (IsPaused)
            return;
        var amount = GetCountedSeconds(elapsed, realElapsed);
        StepElapsed += amount;
        TotalTime += amount;
    }

    public void CallIfDue()
    {
        if (StepElapsed >= loopSteepTime)
            EndStep(loopSteepTime);
    }

    /// <summary>Ends the current step early: calls back with its time so far, and begins a new step.</summary>
    public void Flush() => EndStep(StepElapsed);

    public void Reset(bool resetTotal)
    {
        StepElapsed = 0;
        if (resetTotal)
            TotalTime = 0;
    }

    private void EndStep(float seconds)
    {
        StepElapsed = 0;
        TimerCall.InvokeSafely(callback, seconds, static (callback, seconds) => callback(seconds));
    }
}

namespace Ferrox;

/// <summary>Calls back after every step with the seconds since its last call.</summary>
internal sealed class LoopTimer(int id, float loopSteepTime, bool useTimeScale, Action<float> callback) : FrameTimer(id, useTimeScale)
{
    /// <summary>A pause of the game ends the present step early.</summary>
    public bool UseGamePause { get; init; }

    public bool IsPaused { get; set; }

    /// <summary>Seconds counted in the present step.</summary>
    public float StepElapsed { get; private set; }

    /// <summary>Seconds counted since the start or the last full reset.</summary>
    public float TotalTime { get; private set; }

    public void Count(float elapsed, float realElapsed)
    {
        if (IsPaused)
            return;
        var amount = AmountOf(elapsed, realElapsed);
        StepElapsed += amount;
        TotalTime += amount;
    }

    public void CallIfDue()
    {
        if (StepElapsed >= loopSteepTime)
            EndStep(loopSteepTime);
    }

    /// <summary>Calls back with what the step has so far and begins a new one.</summary>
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
        TimerCall.Make(callback, seconds, static (callback, seconds) => callback(seconds));
    }
}

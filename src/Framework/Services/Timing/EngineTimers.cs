namespace Ferrox;

/// <summary>All engine timers, in one list for each kind. The kinds are called one after another in each frame.</summary>
internal sealed class EngineTimers
{
    private readonly TimerList<EngineTimer>[] timerLists;

    public EngineTimers() => timerLists = [SecondTimers, OneShotTimers, MinuteTimers];

    public TimerList<EngineTimer> SecondTimers { get; } = new();

    public TimerList<EngineTimer> OneShotTimers { get; } = new();

    public TimerList<EngineTimer> MinuteTimers { get; } = new();

    public void Remove(int id)
    {
        foreach (var kind in timerLists)
            kind.Remove(id);
    }

    public void BeginFrame()
    {
        foreach (var kind in timerLists)
            kind.BeginFrame();
    }

    public void Run(float elapsed, float realElapsed)
    {
        foreach (var kind in timerLists)
            for (var i = 0; i < kind.RunningTimers.Count; i++)
                kind.RunningTimers[i].Advance(elapsed, realElapsed);
    }
}

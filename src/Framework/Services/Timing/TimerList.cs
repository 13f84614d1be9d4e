namespace Ferrox;

/// <summary>A list of timers in the order in which they were added. New and removed timers begin and end with the next frame.</summary>
internal sealed class TimerList<T> where T : FrameTimer
{
    private readonly List<T> addedTimers = [];

    /// <summary>The timers that count in this frame.</summary>
    public List<T> RunningTimers { get; } = [];

    public void Add(T timer) => addedTimers.Add(timer);

    /// <summary>Finds a timer by its id, unless it was added in this frame.</summary>
    public T? Find(int id) => Find(RunningTimers, id);

    /// <summary>Removes a timer. Returns false if no timer has this id, or if it was already removed in this frame.</summary>
    public bool Remove(int id)
    {
        if ((Find(RunningTimers, id) ?? Find(addedTimers, id)) is not { IsRemoved: false } timer)
            return false;
        timer.IsRemoved = true;
        return true;
    }

    public void BeginFrame()
    {
        RunningTimers.AddRange(addedTimers);
        addedTimers.Clear();
        RunningTimers.RemoveAll(static timer => timer.IsRemoved);
    }

    private static T? Find(List<T> list, int id)
    {
        foreach (var timer in list)
            if (timer.Id == id)
                return timer;
        return null;
    }
}

namespace Ferrox;

/// <summary>A list of timers in the order in which they were added. Timers are really added and removed at the beginning of the next frame.</summary>
internal sealed class TimerList<T> where T : FrameTimer
{
    private readonly List<T> added = [];

    /// <summary>The timers that count in this frame.</summary>
    public List<T> Running { get; } = [];

    public void Add(T timer) => added.Add(timer);

    /// <summary>Finds a timer by its id, unless it was added in this frame.</summary>
    public T? Find(int id) => Find(Running, id);

    /// <summary>Removes a timer. Returns false if no timer has this id, or if it was already removed in this frame.</summary>
    public bool Remove(int id)
    {
        if ((Find(Running, id) ?? Find(added, id)) is not { IsRemoved: false } timer)
            return false;
        timer.IsRemoved = true;
        return true;
    }

    public void BeginFrame()
    {
        Running.AddRange(added);
        added.Clear();
        Running.RemoveAll(static timer => timer.IsRemoved);
    }

    private static T? Find(List<T> list, int id)
    {
        foreach (var timer in list)
            if (timer.Id == id)
                return timer;
        return null;
    }
}

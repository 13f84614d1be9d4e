namespace Ferrox;

/// <summary>Timers in the order in which they were added; who comes or goes does so at the begin of the next frame's count.</summary>
internal sealed class TimerList<T> where T : FrameTimer
{
    private readonly List<T> added = [];

    /// <summary>Those that take part in this frame.</summary>
    public List<T> Running { get; } = [];

    public void Add(T timer) => added.Add(timer);

    /// <summary>Only among those that take part already.</summary>
    public T? Find(int id) => Find(Running, id);

    /// <summary>False when no timer has that id, or it was removed in this frame.</summary>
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

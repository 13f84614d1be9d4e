namespace Ferrox;

/// <summary>A piece of work for a task pool.</summary>
public abstract class TaskBase
{
    public int SerialId { get; private set; }

    public int Priority { get; set; }

    /// <summary>Set by the agent when the task has ended, even with a failure.</summary>
    public bool Done { get; set; }

    /// <summary>Called with a status, and with the event arguments that describe the result.</summary>
    public Action<int, FerroxEventArgs>? ResultCallBack { get; private set; }

    public virtual string? Description => null;

    public void Initialize(int serialId, int priority, Action<int, FerroxEventArgs>? resultCallBack)
    {
        SerialId = serialId;
        Priority = priority;
        ResultCallBack = resultCallBack;
        Done = false;
    }

    /// <summary>Clears the data of the task. Subclasses override this to clear their own data, too.</summary>
    public virtual void Clear() => Initialize(0, 0, null);
}

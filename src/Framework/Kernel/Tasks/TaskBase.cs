namespace Ferrox;

/// <summary>A piece of work for a task pool.</summary>
public abstract class TaskBase
{
    public int SerialId { get; private set; }

    public int Priority { get; set; }

    /// <summary>Set by the agent when the task has ended, well or badly.</summary>
    public bool Done { get; set; }

    /// <summary>Takes a status and the arguments of the outcome.</summary>
    public Action<int, FerroxEventArgs>? ResultCallBack { get; private set; }

    public virtual string? Description => null;

    public void Initialize(int serialId, int priority, Action<int, FerroxEventArgs>? resultCallBack)
    {
        SerialId = serialId;
        Priority = priority;
        ResultCallBack = resultCallBack;
        Done = false;
    }

    /// <summary>Task classes drop their own data here as well.</summary>
    public virtual void Clear() => Initialize(0, 0, null);
}

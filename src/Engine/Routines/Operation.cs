namespace Pavik.Engine;

/// <summary>The answer of something that takes longer than a frame: poll it, wait for it in a routine, or give it a handler.</summary>
public sealed class Operation<T> : IOperation where T : class
{
    private Action<T?>? finished;

    public bool IsDone { get; private set; }

    /// <summary>From 0 to 1; these answers come all at once.</summary>
    public float Progress => IsDone ? 1 : 0;

    /// <summary>None until the operation is done, and after a failure.</summary>
    public T? Result { get; private set; }

    /// <summary>Called once, on the main thread; at once when the operation is done already.</summary>
    public void Then(Action<T?> handler)
    {
        if (IsDone)
            handler(Result);
        else
            finished += handler;
    }

    public void Finish(T? result)
    {
        if (IsDone)
            return;
        Result = result;
        IsDone = true;
        finished?.Invoke(result);
        finished = null;
    }
}

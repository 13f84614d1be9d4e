namespace Pavik.Engine;

/// <summary>The result of something that takes longer than a frame. Code can ask whether it is done, wait for it in a routine, or set a handler.</summary>
public sealed class Operation<T> : IOperation where T : class
{
    private Action<T?>? finishHandlers;

    public bool IsDone { get; private set; }

    /// <summary>0 until the operation is done, then 1.</summary>
    public float Progress => IsDone ? 1 : 0;

    /// <summary>The result; null until the operation is done, and after a failure.</summary>
    public T? Result { get; private set; }

    /// <summary>Sets a handler, which gets the result on the main thread when the operation is done, or at once if it is done already.</summary>
    public void Then(Action<T?> handler)
    {
        if (IsDone)
            handler(Result);
        else
            finishHandlers += handler;
    }

    public void Finish(T? result)
    {
        if (IsDone)
            return;
        Result = result;
        IsDone = true;
        finishHandlers?.Invoke(result);
        finishHandlers = null;
    }
}

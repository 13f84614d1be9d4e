namespace Ferrox;

/// <summary>A simple object pool, which lends elements and keeps the returned ones for the next call.</summary>
public sealed class StackPool<T>(Action<T>? onGet, Action<T>? onRelease) where T : new()
{
    private readonly Stack<T> idleElements = new();

    /// <summary>How many elements the pool has created.</summary>
    public int countAll { get; private set; }

    public int countActive => countAll - countInactive;

    public int countInactive => idleElements.Count;

    public T Get()
    {
        if (!idleElements.TryPop(out var element))
        {
            element = new T();
            countAll++;
        }

        onGet?.Invoke(element);
        return element;
    }

    /// <summary>Returns an element to the pool. The caller must not use it any more.</summary>
    public void Release(T element)
    {
        if (idleElements.TryPeek(out var top) && ReferenceEquals(top, element))
            Log.Error("Internal error. Trying to destroy object that is already released to pool.");
        onRelease?.Invoke(element);
        idleElements.Push(element);
    }
}

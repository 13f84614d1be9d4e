namespace Ferrox;

/// <summary>Lends elements and keeps those given back for the next borrower, the last one on top.</summary>
public sealed class StackPool<T>(Action<T>? onGet, Action<T>? onRelease) where T : new()
{
    private readonly Stack<T> idle = new();

    /// <summary>How many elements the pool has made.</summary>
    public int countAll { get; private set; }

    public int countActive => countAll - countInactive;

    public int countInactive => idle.Count;

    public T Get()
    {
        if (!idle.TryPop(out var element))
        {
            element = new T();
            countAll++;
        }

        onGet?.Invoke(element);
        return element;
    }

    /// <summary>The borrower must not touch the element any more.</summary>
    public void Release(T element)
    {
        if (idle.TryPeek(out var top) && ReferenceEquals(top, element))
            Log.Error("Internal error. Trying to destroy object that is already released to pool.");
        onRelease?.Invoke(element);
        idle.Push(element);
    }
}

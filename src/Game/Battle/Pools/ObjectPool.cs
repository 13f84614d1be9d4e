namespace Proj_pavik;

/// <summary>A pool of plain objects of one class, such as lists. Battles use these objects again and again, so that they need not allocate new ones in each frame.</summary>
public abstract class ObjectPool<T> : IStageSingle where T : class, new()
{
    private readonly Stack<T> resting = [];

    public T Get() => resting.TryPop(out var taken) ? taken : new T();

    public void Release(T target) => resting.Push(target);

    public void ReInit() => resting.Clear();

    public void Release() => resting.Clear();
}

namespace Proj_pavik;

/// <summary>Lends plain objects of one class for the length of a battle, so that each frame need not make its own.</summary>
public abstract class ObjectPool<T> : IStageSingle where T : class, new()
{
    private readonly Stack<T> resting = [];

    public T Get() => resting.TryPop(out var taken) ? taken : new T();

    public void Release(T target) => resting.Push(target);

    public void ReInit() => resting.Clear();

    public void Release() => resting.Clear();
}

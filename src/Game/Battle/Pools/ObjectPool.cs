namespace Proj_pavik;

/// <summary>A pool of plain objects of one class, such as lists. Battles use them again and again instead of allocating new ones in each frame.</summary>
public abstract class ObjectPool<T> : IStageSingle where T : class, new()
{
    private readonly Stack<T> pooledObjects = [];

    public T Get() => pooledObjects.TryPop(out var taken) ? taken : new T();

    public void Release(T target) => pooledObjects.Push(target);

    public void ReInit() => pooledObjects.Clear();

    public void Release() => pooledObjects.Clear();
}

namespace Ferrox;

/// <summary>A pool of reusable objects of one class. Callers get an object by its name.</summary>
public interface IObjectPool<T> where T : ObjectBase
{
    string Name { get; }

    Type ObjectType { get; }

    int Count { get; }

    /// <inheritdoc cref="ObjectPoolBase.CanReleaseCount"/>
    int CanReleaseCount { get; }

    /// <inheritdoc cref="ObjectPoolBase.AllowMultiSpawn"/>
    bool AllowMultiSpawn { get; }

    /// <inheritdoc cref="ObjectPoolBase.AutoReleaseInterval"/>
    float AutoReleaseInterval { get; set; }

    /// <inheritdoc cref="ObjectPoolBase.Capacity"/>
    int Capacity { get; set; }

    /// <inheritdoc cref="ObjectPoolBase.ExpireTime"/>
    float ExpireTime { get; set; }

    /// <inheritdoc cref="ObjectPoolBase.Priority"/>
    int Priority { get; set; }

    /// <summary>Adds an object to the pool. If spawned is true, the object counts as already in use.</summary>
    void Register(T registered, bool spawned);

    bool CanSpawn(string name = "");

    /// <summary>Returns a free object with this name, the one registered first; null if there is none.</summary>
    T? Spawn(string name = "");

    void Unspawn(T spawned);

    /// <summary>Returns the object with this target to the pool.</summary>
    void Unspawn(object target);

    void SetLocked(T registered, bool locked);

    void SetLocked(object target, bool locked);

    void SetPriority(T registered, int priority);

    void SetPriority(object target, int priority);

    /// <inheritdoc cref="ObjectPoolBase.Release()"/>
    void Release();

    /// <inheritdoc cref="ObjectPoolBase.Release(int)"/>
    void Release(int toReleaseCount);

    /// <summary>Releases the idle objects that the filter chooses. The filter is told how many objects exceed the capacity.</summary>
    void Release(ReleaseObjectFilterCallback<T> filter);

    void Release(int toReleaseCount, ReleaseObjectFilterCallback<T> filter);

    /// <inheritdoc cref="ObjectPoolBase.ReleaseAllUnused"/>
    void ReleaseAllUnused();
}

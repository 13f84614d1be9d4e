namespace Ferrox;

/// <summary>A pool of objects of one class, which are handed out by name.</summary>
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

    /// <summary>Takes an object into the pool; one that is spawned counts as handed out already.</summary>
    void Register(T registered, bool spawned);

    bool CanSpawn(string name = "");

    /// <summary>Hands out the object of that name that was registered first; none when there is no free one.</summary>
    T? Spawn(string name = "");

    void Unspawn(T spawned);

    /// <summary>Takes back the object with that target.</summary>
    void Unspawn(object target);

    void SetLocked(T registered, bool locked);

    void SetLocked(object target, bool locked);

    void SetPriority(T registered, int priority);

    void SetPriority(object target, int priority);

    /// <inheritdoc cref="ObjectPoolBase.Release()"/>
    void Release();

    /// <inheritdoc cref="ObjectPoolBase.Release(int)"/>
    void Release(int toReleaseCount);

    /// <summary>Offers what is idle to the filter, which is to choose as many as stand above the capacity.</summary>
    void Release(ReleaseObjectFilterCallback<T> filter);

    void Release(int toReleaseCount, ReleaseObjectFilterCallback<T> filter);

    /// <inheritdoc cref="ObjectPoolBase.ReleaseAllUnused"/>
    void ReleaseAllUnused();
}

namespace Ferrox;

/// <summary>All object pools, each known by its object class and a name that may be empty.</summary>
public interface IObjectPoolManager
{
    int Count { get; }

    bool HasObjectPool<T>(string? name = null) where T : ObjectBase;

    bool HasObjectPool(Type objectType, string? name = null);

    IObjectPool<T>? GetObjectPool<T>(string? name = null) where T : ObjectBase;

    /// <summary>None also for a type that no pool can hold.</summary>
    ObjectPoolBase? GetObjectPool(Type objectType);

    ObjectPoolBase? GetObjectPool(Type objectType, string? name);

    /// <param name="sort">By priority, lowest first, in place of the order of their making.</param>
    ObjectPoolBase[] GetAllObjectPools(bool sort = false);

    /// <summary>The making behind the short forms in <see cref="ObjectPoolCreation"/>.</summary>
    /// <param name="expireTime">Also the first interval of the automatic release.</param>
    ObjectPoolBase CreateObjectPool(Type objectType, bool allowMultiSpawn, string? name, int capacity, float expireTime, int priority);

    /// <summary>Releases all of the pool's objects, those in use too; false when there is no such pool.</summary>
    bool DestroyObjectPool<T>(string? name = null) where T : ObjectBase;

    /// <inheritdoc cref="DestroyObjectPool{T}(string)"/>
    bool DestroyObjectPool(Type objectType, string? name = null);

    /// <inheritdoc cref="DestroyObjectPool{T}(string)"/>
    bool DestroyObjectPool<T>(IObjectPool<T> pool) where T : ObjectBase;

    /// <inheritdoc cref="DestroyObjectPool{T}(string)"/>
    bool DestroyObjectPool(ObjectPoolBase pool);

    /// <summary>Every pool releases what has expired or stands above its capacity.</summary>
    void Release();

    /// <summary>Every pool releases all that is neither in use nor locked.</summary>
    void ReleaseAllUnused();
}

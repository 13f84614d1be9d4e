namespace Ferrox;

/// <summary>Manages all object pools. Each pool is identified by the class of its objects and by a name, which may be empty.</summary>
public interface IObjectPoolManager
{
    int Count { get; }

    bool HasObjectPool<T>(string? name = null) where T : ObjectBase;

    bool HasObjectPool(Type objectType, string? name = null);

    IObjectPool<T>? GetObjectPool<T>(string? name = null) where T : ObjectBase;

    /// <summary>
    /// Returns the pool without a name for objects of this type; null if there is none. For types that are no <see cref="ObjectBase"/>,
    /// which no pool can hold, this method returns null as well, while the overload with a name throws.
    /// </summary>
    ObjectPoolBase? GetObjectPool(Type objectType);

    ObjectPoolBase? GetObjectPool(Type objectType, string? name);

    /// <param name="sort">Whether to sort the pools by priority, the lowest first. Otherwise they are in the order of their creation.</param>
    ObjectPoolBase[] GetAllObjectPools(bool sort = false);

    /// <summary>Creates a pool with all settings. There are short overloads in <see cref="ObjectPoolManagerExtensions"/>.</summary>
    /// <param name="expireTime">Sets <see cref="ObjectPoolBase.ExpireTime"/>, and at first also <see cref="ObjectPoolBase.AutoReleaseInterval"/>.</param>
    ObjectPoolBase CreateObjectPool(Type objectType, bool allowMultiSpawn, string? name, int capacity, float expireTime, int priority);

    /// <summary>Destroys a pool and releases all its objects, even those in use. Returns false if there is no such pool.</summary>
    bool DestroyObjectPool<T>(string? name = null) where T : ObjectBase;

    /// <inheritdoc cref="DestroyObjectPool{T}(string)"/>
    bool DestroyObjectPool(Type objectType, string? name = null);

    /// <inheritdoc cref="DestroyObjectPool{T}(string)"/>
    bool DestroyObjectPool<T>(IObjectPool<T> pool) where T : ObjectBase;

    /// <inheritdoc cref="DestroyObjectPool{T}(string)"/>
    bool DestroyObjectPool(ObjectPoolBase pool);

    /// <summary>Lets every pool release its expired objects, and those above its capacity.</summary>
    void Release();

    /// <summary>Lets every pool release all objects that are neither in use nor locked.</summary>
    void ReleaseAllUnused();
}

/*
 * Keeps the pools in an array and finds them by a full name, which is built from the object type
 * and the pool's name. Creation checks this name first, so no two pools share one. Update only
 * passes on the real time, and each pool's own timer decides when it releases. The manager's
 * Release and ReleaseAllUnused visit the pools by priority, Update and Shutdown in the order of
 * creation.
 */
namespace Ferrox;

/// <summary>The module that manages all object pools, and regularly lets them release unused objects.</summary>
public sealed class ObjectPoolManager : FerroxModule, IObjectPoolManager
{
    // Adding or removing a pool creates a new array, so that a loop over the old one is not disturbed.
    private ObjectPoolBase[] pools = [];

    public override int Priority => ModulePriority.ObjectPoolPriority;

    public int Count => pools.Length;

    public override void Init(object[] args) => FinishInit();

    public override void Start() { }

    public override void Update(float elapsed, float realElapsed)
    {
        // A pool created during this loop gets its first update in the next call.
        foreach (var pool in pools)
            pool.Update(realElapsed);
    }

    public override void Shutdown()
    {
        foreach (var pool in pools)
            pool.Shutdown();
        pools = [];
        IsInitialized = false;
    }

    public bool HasObjectPool<T>(string? name = null) where T : ObjectBase => HasObjectPool(typeof(T), name);

    public bool HasObjectPool(Type objectType, string? name = null) => Find(objectType, name) is not null;

    /// <summary>
    /// The cast holds because CreateObjectPool builds the pool from the same type that is part of
    /// its full name.
    /// </summary>
    public IObjectPool<T>? GetObjectPool<T>(string? name = null) where T : ObjectBase => (IObjectPool<T>?)Find(typeof(T), name);

    public ObjectPoolBase? GetObjectPool(Type objectType) => Find(objectType, null);

    public ObjectPoolBase? GetObjectPool(Type objectType, string? name) => Find(ValidateObjectType(objectType), name);

    /// <summary>
    /// Both branches copy, so callers can change the result. Pools with equal priority stay in the
    /// order of creation, since OrderBy is stable.
    /// </summary>
    public ObjectPoolBase[] GetAllObjectPools(bool sort = false) => sort ? [.. pools.OrderBy(static pool => pool.Priority)] : [.. pools];

    public ObjectPoolBase CreateObjectPool(Type objectType, bool allowMultiSpawn, string? name, int capacity, float expireTime, int priority)
    {
        if (Find(ValidateObjectType(objectType), name) is { } present)
            throw new FerroxException($"Already exist object pool '{present.FullName}'.");
        // The arguments must match the constructor of ManagedObjectPool in type and order. The
        // compiler does not check this, so a mismatch only fails at run time.
        var pool = (ObjectPoolBase)Activator.CreateInstance(typeof(ManagedObjectPool<>).MakeGenericType(objectType), name, allowMultiSpawn)!;
        // With 60, an object returned at second 0 survives a release at second 59. That release
        // restarts the timer, so the object can stay until about second 119.
        pool.AutoReleaseInterval = expireTime;
        // The setters throw on negative values. As the pool is only added afterwards, a failed
        // creation leaves the manager unchanged.
        pool.Capacity = capacity;
        pool.ExpireTime = expireTime;
        pool.Priority = priority;
        pools = [.. pools, pool];
        return pool;
    }

    public bool DestroyObjectPool<T>(string? name = null) where T : ObjectBase => Destroy(Find(typeof(T), name));

    public bool DestroyObjectPool(Type objectType, string? name = null) => Destroy(Find(ValidateObjectType(objectType), name));

    public bool DestroyObjectPool<T>(IObjectPool<T> pool) where T : ObjectBase => DestroyObjectPool((ObjectPoolBase)pool);

    /// <summary>
    /// Searches by type and name, not by instance. A pool that was already destroyed gives false,
    /// unless another one now has its type and name.
    /// </summary>
    public bool DestroyObjectPool(ObjectPoolBase pool)
        => Destroy(Find((pool ?? throw new FerroxException("Object pool is invalid.")).ObjectType, pool.Name));

    public void Release()
    {
        foreach (var pool in GetAllObjectPools(sort: true))
            pool.Release();
    }

    public void ReleaseAllUnused()
    {
        foreach (var pool in GetAllObjectPools(sort: true))
            pool.ReleaseAllUnused();
    }

    private static Type RequireObjectType(Type objectType) => objectType ?? throw new FerroxException("Object type is invalid.");

    /// <summary>
    /// The null check runs first, so the message can read the type's name.
    /// </summary>
    private static Type ValidateObjectType(Type objectType) => typeof(ObjectBase).IsAssignableFrom(RequireObjectType(objectType))
        ? objectType
        : throw new FerroxException($"Object type '{objectType.FullName}' is invalid.");

    private ObjectPoolBase? Find(Type objectType, string? name)
    {
        var fullName = Utility.Text.GetFullName(RequireObjectType(objectType), name);
        return Array.Find(pools, pool => pool.FullName == fullName);
    }

    private bool Destroy(ObjectPoolBase? pool)
    {
        if (pool is null)
            return false;
        // The pool can still be found while its objects are released. It leaves the array
        // afterwards.
        pool.Shutdown();
        pools = Array.FindAll(pools, other => other != pool);
        return true;
    }
}

/*
 * Fills in defaults for the settings that a caller leaves out, and passes everything to
 * CreateObjectPool. The overloads differ in three ways: single or multi-spawn, a type parameter or
 * a Type argument, and which of name, capacity, expire time and priority they take. The compiler
 * chooses by argument type, so 5 and 5f lead to different settings. Without a name the pool is the
 * nameless one of its type, and creating a second one throws. The priority ranks the pool among
 * other pools, not the objects in it.
 */
namespace Ferrox;

/// <summary>Short overloads for creating a pool. An int alone is the capacity, and a float alone is the expire time in seconds.</summary>
public static class ObjectPoolManagerExtensions
{
    /// <summary>
    /// Count minus this is never above zero, so no object is released for exceeding the capacity.
    /// </summary>
    private const int UnlimitedCapacity = int.MaxValue;
    /// <summary>
    /// Puts the expire threshold at the first possible date, so objects do not expire. It also
    /// becomes the automatic release interval, which the timer does not reach in practice.
    /// </summary>
    private const float UnlimitedExpireTime = float.MaxValue;

    extension(IObjectPoolManager manager)
    {
        // Without a time limit, the pool is trimmed when objects are registered or returned, not
        // by the timer. The cast works because the manager's pools implement both the typed
        // interface and ObjectPoolBase.
        public IObjectPool<T> CreateSingleSpawnObjectPool<T>(string? name = null, int capacity = UnlimitedCapacity) where T : ObjectBase
            => (IObjectPool<T>)manager.CreateObjectPool(typeof(T), false, name, capacity, UnlimitedExpireTime, 0);

        // A third argument of 2 is the priority, but 2f would select the next overload and be the
        // expire time.
        public IObjectPool<T> CreateSingleSpawnObjectPool<T>(string? name, int capacity, int priority) where T : ObjectBase
            => (IObjectPool<T>)manager.CreateObjectPool(typeof(T), false, name, capacity, UnlimitedExpireTime, priority);

        // Both limits work independently: expired objects go even below the capacity, and excess
        // idle ones go before they expire.
        public IObjectPool<T> CreateSingleSpawnObjectPool<T>(string? name, int capacity, float expireTime, int priority = 0) where T : ObjectBase
            => (IObjectPool<T>)manager.CreateObjectPool(typeof(T), false, name, capacity, expireTime, priority);

        // The number of objects does not matter here. With 30f, even the only object goes once it
        // was idle for 30 seconds and a release runs.
        public IObjectPool<T> CreateSingleSpawnObjectPool<T>(string? name, float expireTime, int priority = 0) where T : ObjectBase
            => (IObjectPool<T>)manager.CreateObjectPool(typeof(T), false, name, UnlimitedCapacity, expireTime, priority);

        // Two ints are capacity and priority, so (5, 2) keeps up to 5 idle objects without a time
        // limit.
        public IObjectPool<T> CreateSingleSpawnObjectPool<T>(int capacity, int priority = 0) where T : ObjectBase
            => (IObjectPool<T>)manager.CreateObjectPool(typeof(T), false, null, capacity, UnlimitedExpireTime, priority);

        // The f suffix decides: (5, 2f) expires objects after 2 seconds, whereas (5, 2) sets the
        // priority to 2.
        public IObjectPool<T> CreateSingleSpawnObjectPool<T>(int capacity, float expireTime, int priority = 0) where T : ObjectBase
            => (IObjectPool<T>)manager.CreateObjectPool(typeof(T), false, null, capacity, expireTime, priority);

        // With 0f the interval is 0 too, so the pool releases its idle, unlocked objects at each
        // update.
        public IObjectPool<T> CreateSingleSpawnObjectPool<T>(float expireTime, int priority = 0) where T : ObjectBase
            => (IObjectPool<T>)manager.CreateObjectPool(typeof(T), false, null, UnlimitedCapacity, expireTime, priority);

        // For types known only at run time. The compiler cannot check the type here, so
        // CreateObjectPool throws if it does not derive from ObjectBase.
        public ObjectPoolBase CreateSingleSpawnObjectPool(Type objectType, string? name = null, int capacity = UnlimitedCapacity)
            => manager.CreateObjectPool(objectType, false, name, capacity, UnlimitedExpireTime, 0);

        // A capacity of 0 is valid: a returned object is then released at once unless it is
        // locked.
        public ObjectPoolBase CreateSingleSpawnObjectPool(Type objectType, string? name, int capacity, int priority)
            => manager.CreateObjectPool(objectType, false, name, capacity, UnlimitedExpireTime, priority);

        public ObjectPoolBase CreateSingleSpawnObjectPool(Type objectType, string? name, int capacity, float expireTime, int priority = 0)
            => manager.CreateObjectPool(objectType, false, name, capacity, expireTime, priority);

        // An int in place of the expire time would select the overload with a capacity, as an
        // exact match beats a conversion to float.
        public ObjectPoolBase CreateSingleSpawnObjectPool(Type objectType, string? name, float expireTime, int priority = 0)
            => manager.CreateObjectPool(objectType, false, name, UnlimitedCapacity, expireTime, priority);

        public ObjectPoolBase CreateSingleSpawnObjectPool(Type objectType, int capacity, int priority = 0)
            => manager.CreateObjectPool(objectType, false, null, capacity, UnlimitedExpireTime, priority);

        public ObjectPoolBase CreateSingleSpawnObjectPool(Type objectType, int capacity, float expireTime, int priority = 0)
            => manager.CreateObjectPool(objectType, false, null, capacity, expireTime, priority);

        public ObjectPoolBase CreateSingleSpawnObjectPool(Type objectType, float expireTime, int priority = 0)
            => manager.CreateObjectPool(objectType, false, null, UnlimitedCapacity, expireTime, priority);

        // One object can serve several users at once. The capacity counts objects and not users,
        // so an object handed out three times counts as 1.
        public IObjectPool<T> CreateMultiSpawnObjectPool<T>(string? name = null, int capacity = UnlimitedCapacity) where T : ObjectBase
            => (IObjectPool<T>)manager.CreateObjectPool(typeof(T), true, name, capacity, UnlimitedExpireTime, 0);

        public IObjectPool<T> CreateMultiSpawnObjectPool<T>(string? name, int capacity, int priority) where T : ObjectBase
            => (IObjectPool<T>)manager.CreateObjectPool(typeof(T), true, name, capacity, UnlimitedExpireTime, priority);

        // The expire time only affects idle objects. One that still has a user stays, however long
        // ago it was taken.
        public IObjectPool<T> CreateMultiSpawnObjectPool<T>(string? name, int capacity, float expireTime, int priority = 0) where T : ObjectBase
            => (IObjectPool<T>)manager.CreateObjectPool(typeof(T), true, name, capacity, expireTime, priority);

        public IObjectPool<T> CreateMultiSpawnObjectPool<T>(string? name, float expireTime, int priority = 0) where T : ObjectBase
            => (IObjectPool<T>)manager.CreateObjectPool(typeof(T), true, name, UnlimitedCapacity, expireTime, priority);

        // The capacity is no hard limit. If 5 objects are in use at a capacity of 3, all 5 stay,
        // and the excess goes as they become idle.
        public IObjectPool<T> CreateMultiSpawnObjectPool<T>(int capacity, int priority = 0) where T : ObjectBase
            => (IObjectPool<T>)manager.CreateObjectPool(typeof(T), true, null, capacity, UnlimitedExpireTime, priority);

        public IObjectPool<T> CreateMultiSpawnObjectPool<T>(int capacity, float expireTime, int priority = 0) where T : ObjectBase
            => (IObjectPool<T>)manager.CreateObjectPool(typeof(T), true, null, capacity, expireTime, priority);

        public IObjectPool<T> CreateMultiSpawnObjectPool<T>(float expireTime, int priority = 0) where T : ObjectBase
            => (IObjectPool<T>)manager.CreateObjectPool(typeof(T), true, null, UnlimitedCapacity, expireTime, priority);

        // The result has no typed Spawn. A caller that needs it has to cast to the IObjectPool of
        // the object type.
        public ObjectPoolBase CreateMultiSpawnObjectPool(Type objectType, string? name = null, int capacity = UnlimitedCapacity)
            => manager.CreateObjectPool(objectType, true, name, capacity, UnlimitedExpireTime, 0);

        public ObjectPoolBase CreateMultiSpawnObjectPool(Type objectType, string? name, int capacity, int priority)
            => manager.CreateObjectPool(objectType, true, name, capacity, UnlimitedExpireTime, priority);

        // A negative capacity or expire time throws, and no pool is added.
        public ObjectPoolBase CreateMultiSpawnObjectPool(Type objectType, string? name, int capacity, float expireTime, int priority = 0)
            => manager.CreateObjectPool(objectType, true, name, capacity, expireTime, priority);

        public ObjectPoolBase CreateMultiSpawnObjectPool(Type objectType, string? name, float expireTime, int priority = 0)
            => manager.CreateObjectPool(objectType, true, name, UnlimitedCapacity, expireTime, priority);

        public ObjectPoolBase CreateMultiSpawnObjectPool(Type objectType, int capacity, int priority = 0)
            => manager.CreateObjectPool(objectType, true, null, capacity, UnlimitedExpireTime, priority);

        public ObjectPoolBase CreateMultiSpawnObjectPool(Type objectType, int capacity, float expireTime, int priority = 0)
            => manager.CreateObjectPool(objectType, true, null, capacity, expireTime, priority);

        // A float followed by an int is expire time and priority, so (30f, 2) leaves the capacity
        // unlimited.
        public ObjectPoolBase CreateMultiSpawnObjectPool(Type objectType, float expireTime, int priority = 0)
            => manager.CreateObjectPool(objectType, true, null, UnlimitedCapacity, expireTime, priority);
    }
}

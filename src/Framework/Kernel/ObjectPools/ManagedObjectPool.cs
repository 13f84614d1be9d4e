/*
 * Keeps the pooled objects in one list and hands them out by name. Objects come in through
 * Register and change between idle and in use through Spawn and Unspawn. Register and Unspawn end
 * with a Release, as do changes of the capacity or expire time, so the pool is trimmed at these
 * moments as well as by its timer. The Release overloads lead to one method, where a filter
 * chooses among the idle, unlocked objects, while ReleaseAllUnused and Shutdown bypass the filter.
 * A caller that gets null from Spawn can create an object and register it as spawned, as
 * NormalPool does.
 */
namespace Ferrox;

/// <summary>The implementation of all object pools, for the typed <see cref="IObjectPool{T}"/> and the common <see cref="ObjectPoolBase"/>.</summary>
internal sealed class ManagedObjectPool<T>(string? name, bool allowMultiSpawn) : ObjectPoolBase(typeof(T), name, allowMultiSpawn), IObjectPool<T>
    where T : ObjectBase
{
    /// <summary>
    /// In the order of registration, which matters because searches take the first match. Objects
    /// in use stay in the list and count towards the capacity.
    /// </summary>
    private readonly List<PooledObject<T>> objects = [];

    public override int Count => objects.Count;

    public override int CanReleaseCount => objects.Count(static pooled => pooled.CanRelease);

    /// <summary>
    /// The object is added before the release, so it counts at once. With a capacity of 2 and 2
    /// objects present, a third makes the excess 1, and one idle object goes. That can be the new
    /// one if it is not registered as spawned.
    /// </summary>
    public void Register(T registered, bool spawned)
    {
        objects.Add(new PooledObject<T>(registered ?? throw new FerroxException("Object is invalid."), spawned));
        Release();
    }

    public bool CanSpawn(string name = "") => FindFreeObject(name) is not null;

    public T? Spawn(string name = "") => FindFreeObject(name)?.Spawn();

    /// <summary>
    /// Finds the entry by hash code, whereas the overload for a target compares references.
    /// </summary>
    public void Unspawn(T spawned)
    {
        if (spawned is null)
            throw new FerroxException("Object is invalid.");
        var hashCode = spawned.HashCode;
        if (hashCode == 0)
            throw new FerroxException("Target is invalid.");
        UnspawnAndTrimPool(RequireObject(pooled => pooled.Object.HashCode == hashCode));
    }

    public void Unspawn(object target)
    {
        if (target is null)
            throw new FerroxException("Target is invalid.");
        // An empty pool ignores the call, for example when a target comes back after Shutdown.
        // Otherwise an unknown target throws.
        if (objects.Count > 0)
            UnspawnAndTrimPool(RequireByTarget(target));
    }

    /// <summary>
    /// RequireTarget returns a plain object, which selects the other overload. Passing the argument
    /// itself would call this method again without end.
    /// </summary>
    public void SetLocked(T registered, bool locked) => SetLocked(RequireTarget(registered), locked);

    public void SetLocked(object target, bool locked)
    {
        var found = RequireByTarget(target).Object;
        CLog.FrameworkLog($"Object pool '{FullName}' set locked '{found.Name}' to '{locked}.");
        // Unlocking releases nothing by itself. The object becomes a candidate for the next
        // release.
        found.Locked = locked;
    }

    public void SetPriority(T registered, int priority) => SetPriority(RequireTarget(registered), priority);

    public void SetPriority(object target, int priority)
    {
        var found = RequireByTarget(target).Object;
        CLog.FrameworkLog($"Object pool '{FullName}' set priority '{found.Name}' to '{priority}.");
        found.Priority = priority;
    }

    public override void Release(int toReleaseCount) => Release(toReleaseCount, SelectObjectsToRelease);

    public void Release(ReleaseObjectFilterCallback<T> filter) => Release(Count - Capacity, filter);

    public void Release(int toReleaseCount, ReleaseObjectFilterCallback<T> filter)
    {
        if (filter is null)
            throw new FerroxException("Release object filter callback is invalid.");
        // Manual releases restart the automatic interval too, even if the filter then chooses
        // nothing.
        ResetReleaseTimer();
        // A separate list, so the filter can change it without changing the pool.
        var candidates = new LinkedList<T>(objects.Where(static pooled => pooled.CanRelease).Select(static pooled => pooled.Object));
        // Below the capacity the count is negative, for example 3 - 10 = -7, and the filter gets
        // 0. It still has to run, because expired objects go regardless of the count.
        if (filter(candidates, Math.Max(0, toReleaseCount), GetExpireThreshold()) is not { } chosen)
            return;
        foreach (var released in chosen)
        {
            if (released is null)
                throw new FerroxException("Can not release null object.");
            // An object that is not in the pool, or is chosen twice, throws here. Those chosen
            // before it are already released by then.
            RemoveAndRelease(objects.Find(pooled => pooled.Object == released) ?? throw new FerroxException("Can not release object which is not found."));
        }
    }

    /// <summary>
    /// FindAll copies the matches first, so removing them does not disturb the loop. The release
    /// timer is not reset.
    /// </summary>
    public override void ReleaseAllUnused() => objects.FindAll(static pooled => pooled.CanRelease).ForEach(RemoveAndRelease);

    public override ObjectInfo[] GetAllObjectInfos() =>
    [
        .. objects.Select(static pooled => new ObjectInfo(
            pooled.Object.Name, pooled.Object.Locked, pooled.Object.Priority, pooled.Object.LastUseTime, pooled.SpawnCount)),
    ];

    internal override void Shutdown()
    {
        while (objects.Count > 0)
            RemoveAndRelease(objects[0]);
    }

    private static object RequireTarget(T registered) => registered?.Target ?? throw new FerroxException("Object is invalid.");

    /// <summary>
    /// All expired objects go, even if they are more than requested. With 3 requested and 2
    /// expired, one other follows: the lowest priority, and among equals the one unused for
    /// longest. With 1 requested and 2 expired, Take gets -1 and adds nothing.
    /// </summary>
    private static LinkedList<T> SelectObjectsToRelease(LinkedList<T> candidates, int toReleaseCount, DateTime expireTime)
    {
        var expired = candidates.Where(candidate => candidate.LastUseTime <= expireTime).ToList();
        var others = candidates.Where(candidate => candidate.LastUseTime > expireTime)
            .OrderBy(static candidate => candidate.Priority).ThenBy(static candidate => candidate.LastUseTime);
        return new LinkedList<T>(expired.Concat(others.Take(toReleaseCount - expired.Count)));
    }

    // If the expire time reaches back beyond the first possible date, no object expires.
    private DateTime GetExpireThreshold()
    {
        var now = Time.LocalNow;
        // An expire time of 60 at 12:00:00 gives 11:59:00. For float.MaxValue, AddSeconds would
        // throw, as the result is no valid date.
        return ExpireTime < (now - DateTime.MinValue).TotalSeconds ? now.AddSeconds(-ExpireTime) : DateTime.MinValue;
    }

    /// <summary>
    /// With multi-spawn the first object of that name is found each time, so a later one with the
    /// same name is not reached while the first remains.
    /// </summary>
    private PooledObject<T>? FindFreeObject(string name)
        => objects.Find(pooled => pooled.Object.Name == name && (AllowMultiSpawn || !pooled.IsInUse));

    private PooledObject<T> RequireByTarget(object target)
        => target is null ? throw new FerroxException("Target is invalid.") : RequireObject(pooled => ReferenceEquals(pooled.Object.Target, target));

    private PooledObject<T> RequireObject(Predicate<PooledObject<T>> match)
        => objects.Find(match) ?? throw new FerroxException($"Can not find target in object pool '{FullName}'.");

    /// <summary>
    /// The object has to be returned first, so that it can be released right away, for example at a
    /// capacity of 0.
    /// </summary>
    private void UnspawnAndTrimPool(PooledObject<T> pooled)
    {
        pooled.Unspawn();
        Release();
    }

    /// <summary>
    /// Removed before it is released, so code that runs during the release can no longer get it
    /// from the pool.
    /// </summary>
    private void RemoveAndRelease(PooledObject<T> pooled)
    {
        objects.Remove(pooled);
        pooled.Object.Release();
        CLog.FrameworkLog($"Object pool '{FullName}' release '{pooled.Object.Name}'.");
    }
}

namespace Ferrox;

/// <summary>The common part of all object pools: their settings, and the timer for releasing objects automatically.</summary>
public abstract class ObjectPoolBase
{
    private float secondsSinceRelease;

    private protected ObjectPoolBase(Type objectType, string? name, bool allowMultiSpawn)
    {
        ObjectType = objectType;
        Name = name ?? "";
        FullName = Utility.Text.GetFullName(objectType, name);
        AllowMultiSpawn = allowMultiSpawn;
    }

    public string Name { get; }

    public Type ObjectType { get; }

    public abstract int Count { get; }

    /// <summary>The number of objects that are neither in use nor locked.</summary>
    public abstract int CanReleaseCount { get; }

    /// <summary>Whether an object that is in use can be handed out again.</summary>
    public bool AllowMultiSpawn { get; }

    /// <summary>The real seconds between two automatic releases.</summary>
    public float AutoReleaseInterval { get; set; }

    /// <summary>If there are more objects than this, idle ones are released.</summary>
    public int Capacity
    {
        get;
        set
        {
            if (value < 0)
                throw new FerroxException("Capacity is invalid.");
            if (field == value)
                return;
            field = value;
            Release();
        }
    }

    /// <summary>Objects that were idle for this many seconds are released, even if the pool is not full.</summary>
    public float ExpireTime
    {
        get;
        set
        {
            if (value < 0)
                throw new FerroxException("ExpireTime is invalid.");
            if (field == value)
                return;
            field = value;
            Release();
        }
    }

    /// <summary>Pools with a lower priority release their objects first.</summary>
    public int Priority { get; set; }

    internal string FullName { get; }

    /// <summary>Releases expired objects, and idle ones above the capacity.</summary>
    public void Release() => Release(Count - Capacity);

    /// <summary>Releases expired objects, and then further idle objects until this number is reached.</summary>
    public abstract void Release(int toReleaseCount);

    /// <summary>Releases everything that is neither in use nor locked.</summary>
    public abstract void ReleaseAllUnused();

    public abstract ObjectInfo[] GetAllObjectInfos();

    internal void Update(float realElapsed)
    {
        secondsSinceRelease += realElapsed;
        if (secondsSinceRelease < AutoReleaseInterval)
            return;
        CLog.FrameworkLog($"Object pool '{FullName}' auto release start.");
        Release();
        CLog.FrameworkLog($"Object pool '{FullName}' auto release complete.");
    }

    /// <summary>Releases all objects, even those that are in use or locked.</summary>
    internal abstract void Shutdown();

    private protected void ResetReleaseTimer() => secondsSinceRelease = 0;
}

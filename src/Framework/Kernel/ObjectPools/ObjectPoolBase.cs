namespace Ferrox;

/// <summary>What pools of all object classes share: their settings and the clock of their automatic release.</summary>
public abstract class ObjectPoolBase
{
    private float sinceRelease;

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

    /// <summary>How many are neither in use nor locked.</summary>
    public abstract int CanReleaseCount { get; }

    /// <summary>Objects in use may be handed out once more.</summary>
    public bool AllowMultiSpawn { get; }

    /// <summary>Unscaled seconds from one release to the next automatic one.</summary>
    public float AutoReleaseInterval { get; set; }

    /// <summary>Above so many, idle objects are released.</summary>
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

    /// <summary>Objects idle for so many seconds are released, however few there are.</summary>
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

    /// <summary>The place among all pools when they release one after another, lowest first.</summary>
    public int Priority { get; set; }

    internal string FullName { get; }

    /// <summary>Releases what has expired, and what is idle above the capacity.</summary>
    public void Release() => Release(Count - Capacity);

    /// <summary>Releases what has expired, and further idle objects until so many are gone.</summary>
    public abstract void Release(int toReleaseCount);

    /// <summary>Releases everything that is neither in use nor locked.</summary>
    public abstract void ReleaseAllUnused();

    public abstract ObjectInfo[] GetAllObjectInfos();

    internal void Update(float realElapsed)
    {
        sinceRelease += realElapsed;
        if (sinceRelease < AutoReleaseInterval)
            return;
        CLog.FrameworkLog($"Object pool '{FullName}' auto release start.");
        Release();
        CLog.FrameworkLog($"Object pool '{FullName}' auto release complete.");
    }

    /// <summary>Releases everything.</summary>
    internal abstract void Shutdown();

    private protected void RestartReleaseClock() => sinceRelease = 0;
}

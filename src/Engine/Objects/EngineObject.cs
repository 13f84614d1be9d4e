namespace Pavik.Engine;

/// <summary>Base class of scene objects and components: both have an id and can be destroyed.</summary>
public abstract class EngineObject
{
    private static int lastInstanceId;

    // The first field, so that it shares a cache line with the data that every call reads: a second cache miss for each bullet would slow down a battle.
    private protected Transform? cachedTransform;

    // While an object tree is cloned, CurrentClone is the copy of this object. It only counts for the cloning with the number CurrentCloneStamp.
    internal EngineObject? CurrentClone;
    internal int CurrentCloneStamp;

    /// <summary>A number that is unique among all objects of this run and never used again.</summary>
    public int InstanceId { get; } = ++lastInstanceId;

    internal bool IsDestroyed { get; set; }
}

namespace Pavik.Engine;

/// <summary>What scene objects and components share: an identity and a life that ends on request.</summary>
public abstract class EngineObject
{
    private static int lastInstanceId;

    // First, so that it comes from memory together with what every call reads: a battle has no time to wait twice for each bullet.
    private protected Transform? place;

    // While a tree is cloned, every source object points at its copy; the stamp tells whose clone it was.
    internal EngineObject? Twin;
    internal int TwinStamp;

    /// <summary>Unique among all objects of this run and never used again.</summary>
    public int InstanceId { get; } = ++lastInstanceId;

    internal bool IsDestroyed { get; set; }
}

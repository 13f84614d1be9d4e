namespace Ferrox;

/// <summary>An entry of an object pool. It holds a target that is expensive to create, usually a scene object.</summary>
public abstract class ObjectBase
{
    private int hashCode;

    protected ObjectBase(object target) : this(null, target) { }

    protected ObjectBase(string? name, object target, int priority) : this(name, target, false, priority) { }

    protected ObjectBase(string? name, object target, bool locked = false, int priority = 0)
    {
        Name = name ?? "";
        Target = target ?? throw new FerroxException($"Target '{name}' is invalid.");
        Locked = locked;
        Priority = priority;
    }

    /// <summary>The name with which callers get the object from the pool. Several objects can have the same name.</summary>
    public string Name { get; }

    public object Target { get; }

    /// <summary>Whether the pool has to keep the object. A locked object is handed out like others, but only released when the pool is destroyed.</summary>
    public bool Locked { get; set; }

    /// <summary>Objects with a lower priority are released first.</summary>
    public int Priority { get; set; }

    /// <summary>The local time at which the object was created, or last taken from the pool or returned.</summary>
    public DateTime LastUseTime { get; internal set; } = Time.LocalNow;

    /// <summary>The hash code with which the pool finds the target. By default it is the target's own.</summary>
    public virtual int HashCode
    {
        get => hashCode == 0 ? hashCode = Target.GetHashCode() : hashCode;
        set => hashCode = value;
    }

    protected internal virtual void OnSpawn() { }

    protected internal virtual void OnUnspawn() { }

    /// <summary>Called when the pool no longer needs the object. Has to destroy or free the target.</summary>
    protected internal abstract void Release();
}

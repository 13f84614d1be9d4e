namespace Ferrox;

/// <summary>What an object pool keeps: a target that is costly to make, usually a scene object.</summary>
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

    /// <summary>Under which it is asked for; several may share one.</summary>
    public string Name { get; }

    public object Target { get; }

    /// <summary>Never released while its pool lasts, but handed out like others.</summary>
    public bool Locked { get; set; }

    /// <summary>Lower ones are released first.</summary>
    public int Priority { get; set; }

    /// <summary>The local time of its making, or of the last time it was handed out or given back.</summary>
    public DateTime LastUseTime { get; internal set; } = Time.LocalNow;

    /// <summary>By which the pool knows it again; the target's own unless one is set.</summary>
    public virtual int HashCode
    {
        get => hashCode == 0 ? hashCode = Target.GetHashCode() : hashCode;
        set => hashCode = value;
    }

    protected internal virtual void OnSpawn() { }

    protected internal virtual void OnUnspawn() { }

    /// <summary>Frees the target for good.</summary>
    protected internal abstract void Release();
}

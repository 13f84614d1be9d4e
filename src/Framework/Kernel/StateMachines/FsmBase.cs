namespace Ferrox;

/// <summary>A state machine as its manager sees it, whatever it belongs to.</summary>
public abstract class FsmBase(string? name)
{
    public virtual string Name { get; } = name ?? "";

    /// <summary>The owner type's full name, with the machine's own name if it has one; the manager keeps it under this.</summary>
    public virtual string FullName => Utility.Text.GetFullName(OwnerType, Name);

    public abstract Type OwnerType { get; }

    public abstract int FsmStateCount { get; }

    public abstract bool IsRunning { get; }

    public abstract bool IsDestroyed { get; }

    /// <summary>The full class name; none while stopped.</summary>
    public abstract string? CurrentStateName { get; }

    /// <summary>Scaled seconds since the current state was entered.</summary>
    public abstract float CurrentStateTime { get; }

    internal abstract void Update(float elapsed, float realElapsed);

    internal abstract void Shutdown();
}

namespace Ferrox;

/// <summary>A state machine as <see cref="FsmManager"/> sees it, whatever the class of its owner.</summary>
public abstract class FsmBase(string? name)
{
    public virtual string Name { get; } = name ?? "";

    /// <summary>The name with which the manager finds the machine: the full name of the owner's type, and the machine's own name if it has one.</summary>
    public virtual string FullName => Utility.Text.GetFullName(OwnerType, Name);

    public abstract Type OwnerType { get; }

    public abstract int FsmStateCount { get; }

    public abstract bool IsRunning { get; }

    public abstract bool IsDestroyed { get; }

    /// <summary>The full class name of the current state; null if the machine is not running.</summary>
    public abstract string? CurrentStateName { get; }

    /// <summary>Scaled seconds since the current state was entered.</summary>
    public abstract float CurrentStateTime { get; }

    internal abstract void Update(float elapsed, float realElapsed);

    internal abstract void Shutdown();
}

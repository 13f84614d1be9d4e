namespace Ferrox;

/// <summary>A framework service with an ordered start, a per-frame step and an ordered shutdown.</summary>
public abstract class FerroxModule
{
    /// <summary>Set by the module when its initialisation has finished, just before it invokes <see cref="InitCallback"/>.</summary>
    public bool IsInitialized { get; protected set; }

    /// <summary>Told once the module is ready; none when nobody waits for it.</summary>
    public Action? InitCallback { get; set; }

    /// <summary>Higher ones stand earlier in the registry.</summary>
    public virtual int Priority => 0;

    public abstract void Init(object[] args);

    public abstract void Start();

    /// <summary>Frame time in seconds, scaled and unscaled.</summary>
    public abstract void Update(float elapsed, float realElapsed);

    public virtual void LateUpdate() { }

    public abstract void Shutdown();

    /// <summary>The end of every initialisation: the module is ready and says so.</summary>
    protected void FinishInit()
    {
        IsInitialized = true;
        InitCallback?.Invoke();
    }
}

namespace Ferrox;

/// <summary>The base class of the framework's services. Modules are started, updated in each frame and shut down in a fixed order.</summary>
public abstract class FerroxModule
{
    /// <summary>Whether the module is initialised. The module sets this just before it invokes <see cref="InitCallback"/>.</summary>
    public bool IsInitialized { get; protected set; }

    /// <summary>Called once the module is ready; may be null.</summary>
    public Action? InitCallback { get; set; }

    /// <summary>Modules with a higher priority are updated earlier.</summary>
    public virtual int Priority => 0;

    public abstract void Init(object[] args);

    public abstract void Start();

    /// <summary>Called in each frame, with the frame's time in scaled and in real seconds.</summary>
    public abstract void Update(float elapsed, float realElapsed);

    public virtual void LateUpdate() { }

    public abstract void Shutdown();

    /// <summary>To be called at the end of the module's initialisation. Marks the module as ready, and invokes the callback.</summary>
    protected void FinishInit()
    {
        IsInitialized = true;
        InitCallback?.Invoke();
    }
}

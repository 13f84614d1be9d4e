using System.Collections;

namespace Pavik.Engine;

/// <summary>Base class of everything that can be attached to a scene object: behaviour, pictures, colliders and so on.</summary>
public abstract class Component : EngineObject
{
    internal readonly ComponentType Type;
    internal ComponentState State = ComponentState.Enabled;
    internal int FrameCallIndex = -1;
    internal int LateFrameCallIndex = -1;
    internal int FixedStepCallIndex = -1;
    internal Routine? FirstRoutine;
    private SceneObject? sceneObject;

    protected Component() => Type = ComponentType.Of(GetType());

    public SceneObject SceneObject => sceneObject ?? throw new InvalidOperationException(
        $"{GetType().Name} was created with 'new'; use AddComponent so that it belongs to a scene object.");

    public Transform Transform => cachedTransform ?? SceneObject.Transform;

    public string Name
    {
        get => SceneObject.Name;
        set => SceneObject.Name = value;
    }

    public string Tag => SceneObject.Tag;

    /// <summary>Whether the component itself is switched on. It runs while this is so and its object is active in the hierarchy.</summary>
    public bool Enabled
    {
        get => (State & ComponentState.Enabled) != 0;
        set
        {
            if (Enabled == value)
                return;
            NotifyLayoutOfChange();
            State = value ? State | ComponentState.Enabled : State & ~ComponentState.Enabled;
            if (value)
                ComponentLifecycle.Activate(this);
            else
                ComponentLifecycle.Deactivate(this);
        }
    }

    /// <summary>True from the call of OnEnabled to that of OnDisabled.</summary>
    public bool IsRunning => (State & ComponentState.Running) != 0;

    public T? GetComponent<T>() where T : class => SceneObject.GetComponent<T>();

    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class
        => SceneObject.GetComponentInChildren<T>(includeInactive);

    public T? GetComponentInParent<T>(bool includeInactive = false) where T : class
        => SceneObject.GetComponentInParent<T>(includeInactive);

    public T AddComponent<T>() where T : Component, new() => SceneObject.AddComponent<T>();

    /// <summary>Runs the steps up to the first wait at once, the rest on later frames while this object is active.</summary>
    public Routine StartRoutine(IEnumerator steps) => Runtime.Current.RoutineRunner.Start(this, steps);

    public void StopAllRoutines() => RoutineRunner.StopRoutines(this);

    public override string ToString() => $"{sceneObject?.Name} ({GetType().Name})";

    /// <summary>Called once, before all other calls: while the component is added or cloned, or when its object is first active.</summary>
    protected internal virtual void OnCreated() { }

    protected internal virtual void OnEnabled() { }

    /// <summary>Called once, before the first per-frame call.</summary>
    protected internal virtual void OnStarted() { }

    protected internal virtual void OnFrame() { }

    /// <summary>Called in each frame after all calls of OnFrame, all routines and all motion.</summary>
    protected internal virtual void OnLateFrame() { }

    /// <summary>Called every 0.02 s of scaled time.</summary>
    protected internal virtual void OnFixedStep() { }

    protected internal virtual void OnDisabled() { }

    /// <summary>Called at the end of the frame in which the object or component was destroyed, if its object was ever active.</summary>
    protected internal virtual void OnDestroyed() { }

    /// <summary>Called when another collider begins to overlap a collider of this object or body, if at least one of the two is a trigger.</summary>
    protected internal virtual void OnTriggerEnter(Collider2D other) { }

    /// <summary>Called when another collider begins to overlap a collider of this object or body, if neither is a trigger.</summary>
    protected internal virtual void OnSolidEnter(Collider2D other) { }

    /// <summary>Called at the end of a frame in which the object's rectangle got its first size or another one.</summary>
    protected internal virtual void OnRectResized() { }

    /// <summary>Draws immediate-mode panels through <see cref="Gui"/>.</summary>
    protected internal virtual void OnGui() { }

    protected internal virtual void OnFocusChanged(bool hasFocus) { }

    protected internal virtual void OnPauseChanged(bool isPaused) { }

    protected internal virtual void OnQuitting() { }

    /// <summary>Destroys the component. It counts as gone at once; its last calls and its removal follow at the end of the frame.</summary>
    public void Destroy() => Runtime.Current.ObjectDestruction.Destroy(this);

    /// <summary>Asks for the component's memory in advance, see <see cref="Prefetch"/>.</summary>
    internal void PrefetchMemory() => Prefetch.At(ref cachedTransform);

    internal void PrefetchTransform() => cachedTransform?.PrefetchTable();

    internal virtual void Attach(SceneObject owner)
    {
        sceneObject = owner;
        cachedTransform = owner.Transform;
    }

    /// <summary>To be called before the component is switched or removed, and after it was added, because layouts may depend on it.</summary>
    internal void NotifyLayoutOfChange()
    {
        if (Type.AffectsLayout && SceneObject.ActiveInHierarchy && Transform is RectTransform rect)
            Runtime.Current.LayoutQueue.OnComponentChanging(this, rect);
    }

    // Here the engine's own components enter their data in the engine's arrays and remove it again.
    // Classes derived from them can override OnEnabled and OnDisabled without breaking this.
    internal virtual void RegisterWithEngine() { }

    internal virtual void UnregisterFromEngine() { }

    /// <summary>Called when the object has left its place in the hierarchy, for another one or for good, or when the component has left its object.</summary>
    internal virtual void OnHierarchyChanged() { }
}

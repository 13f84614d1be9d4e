using System.Collections;

namespace Pavik.Engine;

/// <summary>A piece of behaviour or a part of the picture on a scene object.</summary>
public abstract class Component : EngineObject
{
    internal readonly ComponentType Type;
    internal ComponentState State = ComponentState.Enabled;
    internal int FrameSlot = -1;
    internal int LateFrameSlot = -1;
    internal int FixedStepSlot = -1;
    internal Routine? FirstRoutine;
    private SceneObject? sceneObject;

    protected Component() => Type = ComponentType.Of(GetType());

    public SceneObject SceneObject => sceneObject ?? throw new InvalidOperationException(
        $"{GetType().Name} was created with 'new'; use AddComponent so that it belongs to a scene object.");

    public Transform Transform => place ?? SceneObject.Transform;

    public string Name
    {
        get => SceneObject.Name;
        set => SceneObject.Name = value;
    }

    public string Tag => SceneObject.Tag;

    /// <summary>The component's own switch; it runs while this is on and its object is active in the hierarchy.</summary>
    public bool Enabled
    {
        get => (State & ComponentState.Enabled) != 0;
        set
        {
            if (Enabled == value)
                return;
            SizesChange();
            State = value ? State | ComponentState.Enabled : State & ~ComponentState.Enabled;
            if (value)
                ComponentLife.Activate(this);
            else
                ComponentLife.Deactivate(this);
        }
    }

    /// <summary>True between the enabled and the disabled call.</summary>
    public bool IsRunning => (State & ComponentState.Running) != 0;

    public T? GetComponent<T>() where T : class => SceneObject.GetComponent<T>();

    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class
        => SceneObject.GetComponentInChildren<T>(includeInactive);

    public T? GetComponentInParent<T>(bool includeInactive = false) where T : class
        => SceneObject.GetComponentInParent<T>(includeInactive);

    public T AddComponent<T>() where T : Component, new() => SceneObject.AddComponent<T>();

    /// <summary>Runs the steps up to the first wait at once, the rest on later frames while this object is active.</summary>
    public Routine StartRoutine(IEnumerator steps) => Runtime.Current.Routines.Start(this, steps);

    public void StopAllRoutines() => RoutineRunner.StopAllOf(this);

    public override string ToString() => $"{sceneObject?.Name} ({GetType().Name})";

    /// <summary>Once, before everything else: inside the add or clone call, or at the first activation.</summary>
    protected internal virtual void OnCreated() { }

    protected internal virtual void OnEnabled() { }

    /// <summary>Once, before the first per-frame call.</summary>
    protected internal virtual void OnStarted() { }

    protected internal virtual void OnFrame() { }

    /// <summary>After all per-frame calls, routines and motion of the frame.</summary>
    protected internal virtual void OnLateFrame() { }

    /// <summary>Every 0.02 s of scaled time.</summary>
    protected internal virtual void OnFixedStep() { }

    protected internal virtual void OnDisabled() { }

    /// <summary>At the end of the frame in which the object or component was destroyed, if it was ever created.</summary>
    protected internal virtual void OnDestroyed() { }

    /// <summary>Another collider began to overlap one of this object's or body's; at least one of them is a trigger.</summary>
    protected internal virtual void OnTriggerEnter(Collider2D other) { }

    /// <summary>Another collider began to overlap one of this object's or body's; both are solid.</summary>
    protected internal virtual void OnSolidEnter(Collider2D other) { }

    /// <summary>The object's rectangle has its first size or another one; told at the end of the frame.</summary>
    protected internal virtual void OnRectResized() { }

    /// <summary>Draws immediate-mode panels through <see cref="Gui"/>.</summary>
    protected internal virtual void OnGui() { }

    protected internal virtual void OnFocusChanged(bool hasFocus) { }

    protected internal virtual void OnPauseChanged(bool isPaused) { }

    protected internal virtual void OnQuitting() { }

    /// <summary>Gone at once for every search and test; told and taken off at the end of the frame.</summary>
    public void Destroy() => Runtime.Current.Destruction.Destroy(this);

    /// <summary>Asks for the component's memory, see <see cref="Prefetch"/>.</summary>
    internal void Fetch() => Prefetch.At(ref place);

    internal void FetchTransform() => place?.FetchTable();

    internal virtual void Attach(SceneObject owner) => (sceneObject, place) = (owner, owner.Transform);

    /// <summary>Called before the component is switched or goes, and after it has come: sizes may go by it.</summary>
    internal void SizesChange()
    {
        if (Type.DecidesSizes && SceneObject.ActiveInHierarchy && Transform is RectTransform rect)
            Runtime.Current.Layout.ComponentChanges(this, rect);
    }

    // Engine components join and leave their flat arrays here, so that overriding a public call cannot break them.
    internal virtual void EnterWorld() { }

    internal virtual void LeaveWorld() { }

    /// <summary>The object left its place in the hierarchy, for another or for good, or the component left its object.</summary>
    internal virtual void LosePlace() { }
}

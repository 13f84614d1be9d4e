using System.Diagnostics.CodeAnalysis;

namespace Pavik.Engine;

/// <summary>An object of a scene or template. It has a name, a place in the hierarchy (its transform) and any number of components.</summary>
public sealed class SceneObject : EngineObject
{
    private const int DefaultLayer = 0;

    private Component[] components = new Component[4];
    private int componentCount;
    private Body2D? body;
    private bool activeSelf = true;

    /// <summary>Makes an object below a parent, or at the top of the active scene.</summary>
    public SceneObject(string name, Transform? parent = null, bool hasRect = false)
        : this(name, hasRect)
    {
        if (parent is not null)
            Transform.SetParent(parent, keepWorld: false);
        else
            Runtime.Current.Scenes.ActiveScene.Add(this);
    }

    private SceneObject(string name, bool hasRect)
    {
        Name = name;
        cachedTransform = hasRect ? new RectTransform() : new Transform();
        AttachComponent(cachedTransform);
    }

    public string Name { get; set; }

    public string Tag { get; set; } = "";

    /// <summary>The layer, from 0 to 31. It decides which cameras draw the object, and with which layers its colliders collide.</summary>
    public int Layer
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            NotifyLayerChanged();
        }
    } = DefaultLayer;

    public Transform Transform => cachedTransform!;

    /// <summary>The transform of an interface object; fails on an object without a rectangle.</summary>
    public RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>Whether the object itself is switched on, whatever the objects above it are.</summary>
    public bool ActiveSelf => activeSelf;

    /// <summary>True when the object stands in a scene and it and everything above it are switched on.</summary>
    public bool ActiveInHierarchy { get; internal set; }

    /// <summary>The scene that holds the object; null for a template.</summary>
    public Scene? Scene => Transform.Root.SceneIfRoot;

    /// <summary>The engine calls that the object's components override. This may still contain calls of components that were removed.</summary>
    internal ComponentCalls OverriddenCalls { get; private set; }

    /// <summary>The body on this object, if there is one. Cached, because it is read for each new contact.</summary>
    internal Body2D? Body => body is { IsDestroyed: true } ? body = GetComponent<Body2D>() : body;

    internal ReadOnlySpan<Component> Components => components.AsSpan(0, componentCount);

    /// <summary>Makes an object outside every scene. It can be changed and cloned, but the engine does not call its components.</summary>
    public static SceneObject CreateTemplate(string name, bool hasRect = false) => new(name, hasRect);

    public void SetActive(bool active)
    {
        if (activeSelf == active)
            return;
        activeSelf = active;
        Transform.Parent?.OnChildrenChanged();
        ObjectActivation.RefreshActiveState(this);
    }

    public T AddComponent<T>() where T : Component, new() => (T)AddComponent(typeof(T));

    /// <summary>Adds a component. If the object is active in the hierarchy, OnCreated and OnEnabled are called before this returns.</summary>
    public Component AddComponent(Type type)
    {
        if (typeof(Transform).IsAssignableFrom(type))
            throw new ArgumentException($"'{Name}' already has a transform. To give it a rectangle, create the object with hasRect.", nameof(type));
        if (IsDestroyed)
            throw new InvalidOperationException($"'{Name}' is destroyed, so no {type.Name} can be added to it.");
        var component = ComponentType.Of(type).Create();
        AttachComponent(component);
        component.NotifyLayoutOfChange();
        if (ActiveInHierarchy)
            ComponentLifecycle.Activate(component);
        return component;
    }

    public T? GetComponent<T>() where T : class
    {
        for (var i = 0; i < componentCount; i++)
            if (components[i] is T found && !components[i].IsDestroyed)
                return found;
        return null;
    }

    public bool TryGetComponent<T>([NotNullWhen(true)] out T? found) where T : class => (found = GetComponent<T>()) is not null;

    public Component? GetComponent(Type type)
    {
        for (var i = 0; i < componentCount; i++)
            if (type.IsInstanceOfType(components[i]) && !components[i].IsDestroyed)
                return components[i];
        return null;
    }

    /// <summary>Finds the first component of this type on the object or below it, depth first in child order.</summary>
    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class
    {
        if (IsDestroyed || (!includeInactive && !CountsAsActive))
            return null;
        if (GetComponent<T>() is { } own)
            return own;
        for (var child = Transform.FirstChild; child is not null; child = child.NextSibling)
            if (child.SceneObject.GetComponentInChildren<T>(includeInactive) is { } found)
                return found;
        return null;
    }

    /// <summary>Adds all components of this type on the object and below it to the list, depth first in child order.</summary>
    public void GetComponentsInChildren<T>(List<T> found, bool includeInactive = false) where T : class
    {
        if (IsDestroyed || (!includeInactive && !CountsAsActive))
            return;
        GetComponents(found);
        for (var child = Transform.FirstChild; child is not null; child = child.NextSibling)
            child.SceneObject.GetComponentsInChildren(found, includeInactive);
    }

    public List<T> GetComponentsInChildren<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        GetComponentsInChildren(found, includeInactive);
        return found;
    }

    public void GetComponents<T>(List<T> found) where T : class
    {
        for (var i = 0; i < componentCount; i++)
            if (components[i] is T match && !components[i].IsDestroyed)
                found.Add(match);
    }

    /// <summary>Finds the nearest component of this type on the object or above it.</summary>
    public T? GetComponentInParent<T>(bool includeInactive = false) where T : class
    {
        for (var at = Transform; at is not null; at = at.Parent)
            if ((includeInactive || at.SceneObject.CountsAsActive) && at.SceneObject.GetComponent<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>Calls the public method of that name on every component that has one; it is no mistake if none does.</summary>
    public void CallOnComponents(string method, object? argument = null) => ComponentMethodInvoker.CallOnComponents(this, method, argument);

    /// <summary>Copies this tree with everything a template can set; the copy keeps the name.</summary>
    public SceneObject Clone(Transform? parent = null, bool keepWorld = false) => ObjectCloner.Clone(this, parent, keepWorld, null);

    public SceneObject Clone(Vector3 position, Quaternion rotation, Transform? parent = null)
        => ObjectCloner.Clone(this, parent, false, (position, rotation));

    /// <summary>Destroys the object, now or after a delay in scaled seconds. It then counts as destroyed, and is removed at the end of that frame.</summary>
    public void Destroy(float delay = 0) => Runtime.Current.ObjectDestruction.Destroy(this, delay);

    /// <summary>Destroys the object and removes it before this method returns, not only at the end of the frame.</summary>
    public void DestroyNow() => Runtime.Current.ObjectDestruction.DestroyNow(this);

    public override string ToString() => Name;

    // Whether searches for components treat the object as active. Objects of a template never run, but count here if they and all above are switched on.
    internal bool CountsAsActive => ActiveInHierarchy || (activeSelf && Transform.Root.SceneIfRoot is null && Transform.AreParentsActive());

    internal static SceneObject CreateDetached(string name, bool hasRect, string tag, int layer, bool active)
        => new(name, hasRect) { Tag = tag, Layer = layer, activeSelf = active };

    internal void AttachComponent(Component component)
    {
        if (componentCount == components.Length)
            Array.Resize(ref components, componentCount * 2);
        components[componentCount++] = component;
        OverriddenCalls |= component.Type.OverriddenCalls;
        body = Body ?? component as Body2D;
        component.Attach(this);
    }

    internal void DetachComponent(Component component)
    {
        var index = Array.IndexOf(components, component, 0, componentCount);
        if (index < 0)
            return;
        component.OnHierarchyChanged();
        componentCount--;
        Array.Copy(components, index + 1, components, index, componentCount - index);
        components[componentCount] = null!;
    }

    private void NotifyLayerChanged()
    {
        for (var i = 0; i < componentCount; i++)
            if (components[i] is ILayerListener listener)
                listener.OnLayerChanged();
    }
}

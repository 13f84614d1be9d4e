using System.Collections;
using Google.Protobuf;

namespace Ferrox;

/// <summary>
/// A view: the code for one scene object, such as a window or a cell. It finds the object's parts by their names, the outlets. When the view is
/// bound to its object, <see cref="InitializeComponent"/> is called first, to find the parts, and <see cref="Awake"/> last. Subclasses override both.
/// </summary>
public abstract class UIObject
{
    // The package loader's handles of this view's pictures, by the component that shows each picture.
    private Dictionary<EngineObject, AssetHandle>? dynamicHandles;
    private readonly Dictionary<string, object> cellLists = [];
    private ViewLifetime? lifetime;

    /// <summary>The outlets by name.</summary>
    public Dictionary<string, SceneObject?> objectList { get; private set; } = [];

    /// <summary>The view's scene object; null before the view is bound, and after it was disposed.</summary>
    public SceneObject gameObject { get; private set; } = null!;

    public Transform transform { get; private set; } = null!;

    public RectTransform rectTransform { get; private set; } = null!;

    /// <summary>Whether the view is shown, or will be shown as soon as it is bound to its object.</summary>
    public bool IsVisible { get; protected set; } = true;

    /// <summary>Whether the view has its scene object.</summary>
    public bool isInstance => gameObject is not null;

    /// <summary>Whether the view has been closed.</summary>
    public bool m_isDispose { get; protected set; }

    /// <summary>The path of the template: the last part of the class's namespace, and the name of the class.</summary>
    public virtual string UIPath => $"{GetType().Namespace?.Split('.')[^1]}/{GetType().Name}";

    /// <summary>Binds the view to its scene object, and activates the object. It throws if the template has no outlets, or two with the same name.</summary>
    public void initGameObject(SceneObject target)
    {
        var outlet = target.GetComponent<IUIoutlet>()
            ?? throw new FerroxException($"'{target.Name}' has no outlets, so {GetType().Name} cannot use it. "
                + "In a window's template a cell needs OwnOutlets=\"true\".");
        objectList = outlet.GetObjectsByName();
        // When the view is bound to another object, the work that it began for the last one must end.
        if (isInstance)
            EndLifetime();
        gameObject = target;
        lifetime?.BindToObject(target);
        transform = target.Transform;
        rectTransform = (transform as RectTransform)!;
        Normalize();
        target.SetActive(true);
        InitializeComponent();
        Initialize();
        SetVisible(IsVisible);
        InitializeSkin();
        Awake();
    }

    /// <summary>The outlet with this name. If the template does not have it, this is logged as an error.</summary>
    public SceneObject Get(string name)
    {
        if (!objectList.TryGetValue(name, out var found))
            CLog.Error("未找到GameObject对象,请在UIOutlet中设置:" + name);
        return found!;
    }

    /// <summary>A component of the outlet with this name.</summary>
    public T Get<T>(string name) where T : class => Get(name)?.GetComponent<T>()!;

    /// <summary>The cells of a list, which is the outlet with this name. They are destroyed together with the view.</summary>
    /// <typeparam name="TCell">A <see cref="BaseItem"/>, or a component in the cell.</typeparam>
    /// <param name="pattern">The outlet of the cell to copy. If this is null, the last child of the list is copied.</param>
    public Cells<TCell> Cells<TCell>(string list, string? pattern = null) where TCell : class
    {
        if (cellLists.TryGetValue(list, out var known))
            return known as Cells<TCell>
                ?? throw new FerroxException($"The list '{list}' of {GetType().Name} already has cells of another class than {typeof(TCell).Name}.");
        var cells = new Cells<TCell>(Find(list), pattern is null ? null : Find(pattern));
        cellLists.Add(list, cells);
        CallOnDestroy(() =>
        {
            cellLists.Remove(list);
            cells.Clear();
        });
        return cells;

        SceneObject Find(string name) => objectList.GetValueOrDefault(name)
            ?? throw new FerroxException($"{GetType().Name} cannot list {typeof(TCell).Name}: its template has no Outlet=\"{name}\".");
    }

    /// <summary>A component of the object at this path. The path begins at the parent, or at the view itself if there is no parent.</summary>
    public T GetComponen<T>(string path, Component? parent = null) where T : class
    {
        var top = parent.IsAlive() ? parent.Transform : transform;
        if (top.Find(path) is { } found)
            return found.GetComponent<T>()!;
        CLog.Error($"父对象[{top.Name}],子路径[{path}]下未找到[{typeof(T).Name}]类型的对象");
        return null!;
    }

    public T GetComponen<T>(string path, SceneObject parent) where T : class => GetComponen<T>(path, parent.Transform);

    /// <summary>Listens to an event until the view's object is destroyed.</summary>
    public void Listen(string eventName, MsgDispatcher.EventHandler handler) => (lifetime ??= BeginLifetime()).Listen(eventName, handler);

    /// <summary>Listens to a message of the server until the view's object is destroyed: <c>Listen&lt;SC_TASK_GET_LIST&gt;(reply => …)</c>.</summary>
    public void Listen<TMessage>(Action<TMessage> listener) where TMessage : class, IMessage => (lifetime ??= BeginLifetime()).Listen(listener);

    /// <summary>Calls back in every frame until the view's object is destroyed, even while the object is inactive.</summary>
    public void CallEveryFrame(UpdateHandle step) => (lifetime ??= BeginLifetime()).CallEveryFrame(step);

    /// <summary>Runs a routine. It is stopped when the view's object is destroyed, but not when the object is deactivated.</summary>
    public Routine Run(IEnumerator routine) => (lifetime ??= BeginLifetime()).Run(routine);

    /// <summary>Calls this action when the view's object has been destroyed.</summary>
    public void CallOnDestroy(Action ending) => (lifetime ??= BeginLifetime()).CallAtEnd(ending);

    public void HideAllObject()
    {
        foreach (var target in objectList.Values)
            target?.SetVisible(false);
    }

    public void ShowObject(params SceneObject[] targets)
    {
        foreach (var target in targets)
            target.SetVisible(true);
    }

    /// <summary>Shows a sprite; only for the package loader.</summary>
    /// <remarks>The sprite stays loaded until another one replaces it, or until <see cref="ReleaseDynamicResLoad"/> is called.</remarks>
    public void SetSprite(Image target, string spriteName, string atlasName, bool setNativeSize = false)
        => ReplaceDynamicHandle(target, () => target.SetSpriteForNewRes(spriteName, atlasName, setNativeSize, autoRelease: false));

    /// <inheritdoc cref="SetSprite(Image, string, string, bool)"/>
    public void SetSprite(SpriteRenderer target, string spriteName, string atlasName, bool setNativeSize = false)
        => ReplaceDynamicHandle(target, () => target.SetSpriteImageForNewRes(spriteName, atlasName, setNativeSize, autoRelease: false));

    public void ReleaseDynamicResLoad()
    {
        if (dynamicHandles is null)
            return;
        foreach (var handle in dynamicHandles.Values)
            handle.Release();
        dynamicHandles = null;
    }

    public virtual void SetVisible(bool visible)
    {
        VisibleBefore(visible);
        VisibleImp(visible);
        IsVisible = visible;
    }

    public virtual void Dispose()
    {
        EndLifetime();
        gameObject = null!;
        transform = null!;
        objectList.Clear();
        m_isDispose = true;
    }

    protected virtual void Normalize() => transform.LocalScale = Vector3.One;

    /// <summary>Called first when the view is bound to its object. Override it to find the outlets.</summary>
    protected virtual void InitializeComponent() { }

    protected virtual void Initialize() { }

    protected virtual void InitializeSkin() { }

    /// <summary>Called last when the view is bound to its object, and the view is shown.</summary>
    protected virtual void Awake() { }

    protected virtual void VisibleBefore(bool visible) { }

    /// <summary>Shows or hides the view. A hidden view gets the scale 0 and keeps running.</summary>
    protected virtual void VisibleImp(bool visible)
    {
        if (gameObject.IsAlive())
            gameObject.SetVisible(visible);
    }

    private ViewLifetime BeginLifetime()
    {
        var begun = new ViewLifetime();
        if (isInstance)
            begun.BindToObject(gameObject);
        else if (m_isDispose)
            begun.End();
        return begun;
    }

    private void EndLifetime()
    {
        lifetime?.End();
        lifetime = null;
    }

    private void ReplaceDynamicHandle(EngineObject target, Func<AssetHandle?> load)
    {
        if (!ContentLoader.PackageLoader.CheckInUse("仅支持新资源加载"))
            return;

        // The new picture is loaded before the old one is released, so that an atlas that has both stays loaded.
        var loaded = load();
        dynamicHandles ??= [];
        if (dynamicHandles.Remove(target, out var former))
            former.Release();
        if (loaded is not null)
            dynamicHandles.Add(target, loaded);
    }
}

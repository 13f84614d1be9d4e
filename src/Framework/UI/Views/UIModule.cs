using System.Collections;

namespace Ferrox;

/// <summary>Owns the interface's canvas and its windows: it opens them by their class, at most one of each, and closes them.</summary>
public sealed class UIModule : FerroxModule
{
    private const float UIScaleInTime = 0.5f;
    private const float FadeOutTime = 0.35f;
    private const float ScaleOutTime = 0.2f;
    private const string CanvasTag = "FXUICanvas";
    private const string WindowFolder = "UI/";

    private readonly Dictionary<string, Transform> nodeCache = [];

    public override int Priority => ModulePriority.UIModule;

    /// <summary>The object of the interface's canvas, which outlives scenes.</summary>
    public SceneObject? canvas { get; private set; }

    public Canvas? Canvas => canvas?.GetComponent<Canvas>();

    /// <summary>Holds the layers of windows.</summary>
    public RectTransform? UIRoot { get; private set; }

    /// <summary>The camera that the interface stands before.</summary>
    public Camera? UICamera { get; private set; }

    /// <summary>Covers the screen while something loads that the player waits for.</summary>
    public SceneObject? Loading => UIRoot?.Find("Loading")?.SceneObject;

    /// <summary>Leaves more sorting orders free between two windows.</summary>
    public bool UIWindowCanvasSortingOrderBy300 { get; set; }

    /// <summary>The open windows by the names of their classes, the first opened first.</summary>
    public OrderedDictionary<string, BaseUI> UIList { get; } = [];

    public override void Init(object[] args)
    {
        if (IsInitialized)
        {
            FinishInit();
            return;
        }

        CLog.ReleaseLog("开始加载UIModule");
        FindCanvas();
        // Nobody drives the queue of the others yet.
        GameContent.LoadTemplate(WindowFolder + nameof(UIRoot), template => OnUIRootLoaded(template.InstantiateInactive()), isUrgent: true);
    }

    public override void Start() { }

    public override void Update(float elapsed, float realElapsed) { }

    public override void Shutdown()
    {
        // The canvas goes first: no window that fails may leave the old interface on the screen.
        GlobalEngineAPI.Destroy(canvas);
        (canvas, UIRoot, UICamera) = (null, null, null);
        nodeCache.Clear();
        IsInitialized = false;
        EndAll(static window => window.Dispose());
    }

    /// <summary>Opens the window, which is there a few frames later; one that is open stays as it is, whatever the arguments.</summary>
    public T? Show<T>(params object?[] args) where T : BaseUI, new() => (T?)Open(typeof(T).Name, static () => new T(), args);

    /// <summary>As <see cref="Show"/>, where the game waits for the player's answer: if the window cannot open, the call answers for him.</summary>
    public void Ask<T>(Action unanswered, params object?[] args) where T : BaseUI, new()
    {
        if (Show<T>(args) is { } window)
            window.Unanswered = unanswered;
        else
            unanswered();
    }

    /// <summary>As <see cref="Show"/>, for a class named at run time.</summary>
    public BaseUI? Open(string nameSpace, string className, params object?[] args) => Open(className, () => Create($"{nameSpace}.{className}"), args);

    /// <summary>The open window of that class, also while it still loads.</summary>
    public T? GetUI<T>() where T : BaseUI => (T?)GetUI(typeof(T).Name);

    public BaseUI? GetUI(string name) => UIList.GetValueOrDefault(name);

    public void Close<T>() where T : BaseUI => CloseForName(typeof(T).Name);

    public void CloseForName(string name)
    {
        if (UIList.Remove(name, out var window))
            UpdateManager.Instance.StartRoutine(window.CloseAsync());
    }

    /// <summary>Closes all but that one, the last opened first.</summary>
    public void CloseAllExclude<T>() where T : BaseUI
    {
        foreach (var name in UIList.Keys.Reverse().ToArray())
            if (name != typeof(T).Name)
                CloseForName(name);
    }

    /// <summary>Closes every window with its animation, the last opened first.</summary>
    public void CloseAll()
    {
        foreach (var window in TakeAll())
            UpdateManager.Instance.StartRoutine(window.CloseAsync());
    }

    /// <summary>As <see cref="CloseAll"/>, at once and without telling anybody.</summary>
    public void CloseAllNow() => EndAll(static window => window.CloseNow());

    public void Refresh<T>() where T : BaseUI => GetUI<T>()?.Refresh();

    public void SetActive<T>(bool visible) where T : BaseUI => GetUI<T>()?.SetVisible(visible);

    /// <summary>Loads a window's template and puts an inactive copy on the layer; the callback gets none when there is no template.</summary>
    public AssetHandle LoadUI(string path, string nodeName, Action<SceneObject?> loaded)
        => GameContent.LoadTemplate(WindowFolder + path, template =>
        {
            CLog.AssetBundleLog($"LoadPrefab{path}完成[{template.AssetObject}]");
            Place(template.InstantiateInactive(), nodeName, loaded);
        });

    /// <summary>The layer of that name, or the canvas itself when the interface has no such layer.</summary>
    public Transform? _GetUINode(string nodeName)
    {
        if (nodeCache.TryGetValue(nodeName, out var node))
            return node;
        // What is shown before the layers are there must not keep later windows off them.
        if (UIRoot is null || canvas is null)
            return canvas?.Transform;
        if (UIRoot.Find(nodeName) is not { } found)
        {
            CLog.Error("未找到UI节点:" + nodeName);
            found = canvas.Transform;
        }

        nodeCache.Add(nodeName, found);
        return found;
    }

    /// <summary>The highest number of an open window.</summary>
    public int GetWindowNum()
        => UIList.Values.Where(static window => window.UINode == EUINode.UIWindow && window.isInstance).Select(static window => window.windowNum).DefaultIfEmpty().Max();

    /// <summary>Plays one of the usual animations and ends with it.</summary>
    public IEnumerator UIAnim(SceneObject? target, EUIAnim anim)
    {
        var seconds = anim switch
        {
            EUIAnim.FadeOut => FadeOutTime,
            EUIAnim.ScaleOut => ScaleOutTime,
            _ => UIScaleInTime,
        };
        yield return UpdateManager.Instance.StartRoutine(UIUtils.ObjectAnim(target, anim, seconds));
    }

    /// <summary>Shows every text and picture of the interface in the present language.</summary>
    public void RefreshLang()
    {
        var localised = canvas?.GetComponentsInChildren<IUILang>(includeInactive: true) ?? [];
        for (var i = localised.Count - 1; i >= 0; i--)
            localised[i].Refresh();
    }

    /// <summary>Closes that window, but no later one of its class, at once and without telling anybody.</summary>
    internal void CloseNow(BaseUI window)
    {
        var name = window.GetType().Name;
        if (GetUI(name) == window)
            UIList.Remove(name);
        End(window, static window => window.CloseNow());
    }

    // Only classes of windows are ever made, whatever the name says.
    private static BaseUI? Create(string fullName)
    {
        var type = Utility.AssemblyUtility.LoadGameAssembly().DerivedFrom<BaseUI>().FirstOrDefault(type => type.FullName == fullName);
        return type is null ? null : (BaseUI?)Activator.CreateInstance(type);
    }

    private static IEnumerator DelayTwoFrames(Action action)
    {
        yield return null;
        yield return null;
        action();
    }

    /// <summary>Makes it cover its new parent.</summary>
    internal static void Fill(RectTransform rect, Transform? parent)
    {
        rect.SetParent(parent, keepWorld: false);
        rect.LocalScale = Vector3.One;
        rect.Stretch();
    }

    private BaseUI? Open(string name, Func<BaseUI?> create, object?[] args)
    {
        if (GetUI(name) is { } open)
            return open;
        BaseUI? window = null;
        try
        {
            window = create() ?? throw new FerroxException($"There is no window class '{name}'.");
            UIList.Add(name, window);
            window.LoadAndOpen(args);
        }
        catch (Exception failure)
        {
            Log.Error(failure.Message + failure.StackTrace);
        }

        return window;
    }

    // Taken off first: what a closing window opens in turn is not one of them.
    private BaseUI[] TakeAll()
    {
        BaseUI[] windows = [.. UIList.Values.Reverse()];
        UIList.Clear();
        return windows;
    }

    private void EndAll(Action<BaseUI> end)
    {
        foreach (var window in TakeAll())
            End(window, end);
    }

    // One that fails must not keep others open.
    private static void End(BaseUI window, Action<BaseUI> end)
    {
        try
        {
            end(window);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, "the end of " + window.GetType().Name);
        }
    }

    private void FindCanvas()
    {
        canvas = Runtime.Current.Scenes.FindWithTag(CanvasTag);
        if (canvas is null)
            Log.Error("UIcanvas未找到");
        else
            Runtime.Current.Scenes.KeepAlive(canvas);
        UICamera = canvas?.Transform.Find(nameof(UICamera))?.GetComponent<Camera>();
        if (UICamera is null)
            Log.Error("UI相机未找到");
    }

    private void OnUIRootLoaded(SceneObject? root)
    {
        if (root is null)
        {
            CLog.Error("The layers of the interface cannot be loaded; windows stand on the canvas itself.");
        }
        else
        {
            UIRoot = root.RectTransform;
            Fill(UIRoot, canvas?.Transform);
            KeepDesignWidth(UIRoot);
            root.SetActive(true);
        }

        FinishInit();
    }

    // On a screen that is wider than the design, windows keep to a column as wide as the design.
    private void KeepDesignWidth(RectTransform root)
    {
        if (!AppSetting.IsPortrait || !AppSetting.isHeightCtrWidthFixedWidth || canvas?.GetComponent<CanvasScaler>() is not { Match: 1 } scaler)
            return;
        var margin = new Vector2(Math.Max(0, canvas.RectTransform.SizeDelta.X - scaler.ReferenceResolution.X) / 2, 0);
        root.OffsetMin += margin;
        root.OffsetMax -= margin;
    }

    private void Place(SceneObject? copy, string nodeName, Action<SceneObject?> placed)
    {
        if (copy?.Transform is RectTransform rect)
            Fill(rect, _GetUINode(nodeName));
        else
            // It was laid over a template that cannot be read.
            copy?.DestroyNow();
        UpdateManager.Instance.StartRoutine(DelayTwoFrames(() => placed(copy)));
    }
}

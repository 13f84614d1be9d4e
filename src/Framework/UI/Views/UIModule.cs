using System.Collections;

namespace Ferrox;

/// <summary>Opens and closes the windows of the interface. A window is named by its class, and there is at most one of each class.</summary>
public sealed class UIModule : FerroxModule
{
    private const float UIScaleInTime = 0.5f;
    private const float FadeOutSeconds = 0.35f;
    private const float ScaleOutSeconds = 0.2f;
    private const string CanvasTag = "FXUICanvas";
    private const string WindowFolder = "UI/";

    private readonly Dictionary<string, Transform> nodeCache = [];

    public override int Priority => ModulePriority.UIModule;

    /// <summary>The object of the interface's canvas, which outlives scenes.</summary>
    public SceneObject? canvas { get; private set; }

    public Canvas? Canvas => canvas?.GetComponent<Canvas>();

    /// <summary>The parent of all window layers.</summary>
    public RectTransform? UIRoot { get; private set; }

    /// <summary>The camera that draws the interface.</summary>
    public Camera? UICamera { get; private set; }

    /// <summary>The cover that is shown while the player waits for a load.</summary>
    public SceneObject? Loading => UIRoot?.Find("Loading")?.SceneObject;

    /// <summary>Whether to leave more sorting orders free between two windows.</summary>
    public bool UIWindowCanvasSortingOrderBy300 { get; set; }

    /// <summary>The open windows by the names of their classes, in the order in which they were opened.</summary>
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
        // Urgent, because the queue of the other loads is not processed yet.
        GameContent.LoadTemplate(WindowFolder + nameof(UIRoot), template => OnUIRootLoaded(template.InstantiateInactive()), isUrgent: true);
    }

    public override void Start() { }

    public override void Update(float elapsed, float realElapsed) { }

    public override void Shutdown()
    {
        // The canvas is destroyed first, so that the old interface disappears even if a window throws while it ends.
        GlobalEngineAPI.Destroy(canvas);
        canvas = null;
        UIRoot = null;
        UICamera = null;
        nodeCache.Clear();
        IsInitialized = false;
        EndAllWindows(static window => window.Dispose());
    }

    /// <summary>Opens the window, which appears a few frames later. If it is already open, nothing changes, even with other arguments.</summary>
    public T? Show<T>(params object?[] args) where T : BaseUI, new() => (T?)Open(typeof(T).Name, static () => new T(), args);

    /// <summary>As <see cref="Show"/>, but for a window whose answer the game needs: if it cannot open, <paramref name="onOpenFailed"/> is called.</summary>
    public void ShowOrCallBack<T>(Action onOpenFailed, params object?[] args) where T : BaseUI, new()
    {
        if (Show<T>(args) is { } window)
            window.OnOpenFailed = onOpenFailed;
        else
            onOpenFailed();
    }

    /// <summary>As <see cref="Show"/>, but for a class whose name is only known at run time.</summary>
    public BaseUI? Open(string nameSpace, string className, params object?[] args) => Open(className, () => Create($"{nameSpace}.{className}"), args);

    /// <summary>The open window of this class, even if it is still loading; null if there is none.</summary>
    public T? GetUI<T>() where T : BaseUI => (T?)GetUI(typeof(T).Name);

    public BaseUI? GetUI(string name) => UIList.GetValueOrDefault(name);

    public void Close<T>() where T : BaseUI => CloseForName(typeof(T).Name);

    public void CloseForName(string name)
    {
        if (UIList.Remove(name, out var window))
            UpdateManager.Instance.StartRoutine(window.CloseAsync());
    }

    /// <summary>Closes all other windows, beginning with the one opened last.</summary>
    public void CloseAllExclude<T>() where T : BaseUI
    {
        foreach (var name in UIList.Keys.Reverse().ToArray())
            if (name != typeof(T).Name)
                CloseForName(name);
    }

    /// <summary>Closes every window with its animation, the last opened first.</summary>
    public void CloseAll()
    {
        foreach (var window in TakeAllWindows())
            UpdateManager.Instance.StartRoutine(window.CloseAsync());
    }

    /// <summary>As <see cref="CloseAll"/>, but immediately, without animations and events.</summary>
    public void CloseAllNow() => EndAllWindows(static window => window.CloseNow());

    public void Refresh<T>() where T : BaseUI => GetUI<T>()?.Refresh();

    public void SetActive<T>(bool visible) where T : BaseUI => GetUI<T>()?.SetVisible(visible);

    /// <summary>Loads a window's template, and puts an inactive copy on the layer. The callback gets the copy, or null if there is no such template.</summary>
    public AssetHandle LoadUI(string path, string nodeName, Action<SceneObject?> loaded)
        => GameContent.LoadTemplate(WindowFolder + path, template =>
        {
            CLog.AssetBundleLog($"LoadPrefab{path}完成[{template.AssetObject}]");
            PlaceInNode(template.InstantiateInactive(), nodeName, loaded);
        });

    /// <summary>The layer with this name, or the canvas itself if there is no such layer.</summary>
    public Transform? _GetUINode(string nodeName)
    {
        if (nodeCache.TryGetValue(nodeName, out var node))
            return node;
        // Not cached as long as the layers are missing. Otherwise later windows would still be placed on the canvas itself.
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

    /// <summary>The highest <see cref="BaseUI.windowNum"/> of all open windows.</summary>
    public int GetWindowNum() => UIList.Values
        .Where(static window => window.UINode == EUINode.UIWindow && window.isInstance)
        .Select(static window => window.windowNum)
        .DefaultIfEmpty()
        .Max();

    /// <summary>A routine that plays one of the usual animations, and ends when the animation has ended.</summary>
    public IEnumerator UIAnim(SceneObject? target, EUIAnim anim)
    {
        var seconds = anim switch
        {
            EUIAnim.FadeOut => FadeOutSeconds,
            EUIAnim.ScaleOut => ScaleOutSeconds,
            _ => UIScaleInTime,
        };
        yield return UpdateManager.Instance.StartRoutine(UIUtils.ObjectAnim(target, anim, seconds));
    }

    /// <summary>Updates all localised texts and pictures of the interface.</summary>
    public void RefreshLang()
    {
        var localised = canvas?.GetComponentsInChildren<IUILang>(includeInactive: true) ?? [];
        for (var i = localised.Count - 1; i >= 0; i--)
            localised[i].Refresh();
    }

    /// <summary>Closes this window immediately, without animations and events. A newer window of the same class stays open.</summary>
    internal void CloseNow(BaseUI window)
    {
        var name = window.GetType().Name;
        if (GetUI(name) == window)
            UIList.Remove(name);
        End(window, static window => window.CloseNow());
    }

    // Only creates classes derived from BaseUI, even if the name is that of another class.
    private static BaseUI? Create(string fullName)
    {
        var type = Utility.AssemblyUtility.LoadGameAssembly().FindTypesDerivedFrom<BaseUI>().FirstOrDefault(type => type.FullName == fullName);
        return type is null ? null : (BaseUI?)Activator.CreateInstance(type);
    }

    private static IEnumerator DelayTwoFrames(Action action)
    {
        yield return null;
        yield return null;
        action();
    }

    /// <summary>Sets the parent, and makes the rectangle as large as the parent.</summary>
    internal static void StretchInParent(RectTransform rect, Transform? parent)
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

    // The list is emptied first, because a closing window may open a new one, which must stay open.
    private BaseUI[] TakeAllWindows()
    {
        BaseUI[] windows = [.. UIList.Values.Reverse()];
        UIList.Clear();
        return windows;
    }

    private void EndAllWindows(Action<BaseUI> end)
    {
        foreach (var window in TakeAllWindows())
            End(window, end);
    }

    // A window that throws must not keep the other windows open.
    private static void End(BaseUI window, Action<BaseUI> end)
    {
        try
        {
            end(window);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"The window {window.GetType().Name} could not close properly");
        }
    }

    private void FindCanvas()
    {
        canvas = Runtime.Current.Scenes.FindActiveWithTag(CanvasTag);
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
            CLog.Error("The game cannot load the layers of its interface, so it shows windows directly on the canvas.");
        }
        else
        {
            UIRoot = root.RectTransform;
            StretchInParent(UIRoot, canvas?.Transform);
            LimitToDesignWidth(UIRoot);
            root.SetActive(true);
        }

        FinishInit();
    }

    // On a screen that is wider than the design, windows keep to a column as wide as the design.
    private void LimitToDesignWidth(RectTransform root)
    {
        if (!AppSetting.IsPortrait || !AppSetting.isHeightCtrWidthFixedWidth || canvas?.GetComponent<CanvasScaler>() is not { HeightWeight: 1 } scaler)
            return;
        var margin = new Vector2(Math.Max(0, canvas.RectTransform.SizeDelta.X - scaler.ReferenceResolution.X) / 2, 0);
        root.OffsetMin += margin;
        root.OffsetMax -= margin;
    }

    private void PlaceInNode(SceneObject? copy, string nodeName, Action<SceneObject?> placed)
    {
        if (copy?.Transform is RectTransform rect)
            StretchInParent(rect, _GetUINode(nodeName));
        else
            // The template is a variant of another template, which cannot be read, so the copy has no RectTransform.
            copy?.DestroyNow();
        UpdateManager.Instance.StartRoutine(DelayTwoFrames(() => placed(copy)));
    }
}

using System.Collections;

namespace Ferrox;

/// <summary>A window: it stands on a layer of the interface, opens with arguments and closes with an animation. <see cref="UIModule"/> opens and keeps it.</summary>
public abstract class BaseUI : UIObject
{
    private const int FirstSortingOrder = 10;
    private const int SortingStep = 3;
    private const int FirstWideSortingOrder = 100;
    private const int WideSortingStep = 200;

    // Bars that pages leave in sight stand at 999 at most.
    private const int AboveBars = 1000;

    private object?[] _args = [];
    private AssetHandle? assetHandle;

    /// <summary>Set in the constructor, like the next three.</summary>
    public EUINode UINode { get; protected set; } = EUINode.UIWindow;

    public EUIAnim OpenAnim { get; protected set; }

    public EUIAnim CloseAnim { get; protected set; }

    /// <summary>Covers the screen while the template loads.</summary>
    public bool EnableLoading { get; protected set; }

    /// <summary>Called when the window closes itself, before it does.</summary>
    public Action? CloseAction { get; set; }

    /// <summary>The place among the windows of its layer, from 1; 0 on other layers.</summary>
    public int windowNum { get; private set; }

    /// <summary>Called when the window cannot open, see <see cref="UIModule.Ask"/>.</summary>
    public Action? Unanswered { get; set; }

    protected static UIModule Module => FerroxEntry.GetModule<UIModule>();

    protected bool CoversScreen => isInstance && UINode == EUINode.UIWindow && gameObject.GetComponent<IScreenCover>() is { CoversScreen: true };

    /// <summary>The first argument of that type that the window was opened with.</summary>
    public T? GetArg<T>() => _args.OfType<T>().FirstOrDefault();

    /// <summary>The argument at that place; the type's default when the window was opened with fewer.</summary>
    public T? GetArg<T>(int index) => index < _args.Length && _args[index] is { } given ? (T)given : default;

    /// <summary>Ends when the window has its scene object, or closes before that.</summary>
    public virtual async Task Await() => await UpdateManager.Instance.StartRoutine(AwaitIEnumerator());

    /// <summary><see cref="Await"/> for routines.</summary>
    public virtual IEnumerator AwaitIEnumerator()
    {
        while (!isInstance && !m_isDispose)
            yield return null;
        if (!m_isDispose)
            MsgDispatcher.SendMessage(GlobalEventType.FX_LoadUIOver, this);
    }

    public virtual void CloseSelf()
    {
        // One on its way out must not take the next of its class along.
        if (Module.GetUI(GetType().Name) != this)
            return;
        CloseAction?.Invoke();
        Module.CloseForName(GetType().Name);
    }

    /// <summary>Shows the data anew; also called once when the window opens.</summary>
    public virtual void Refresh() { }

    public override void SetVisible(bool visible)
    {
        base.SetVisible(visible);
        MsgDispatcher.SendMessage(GlobalEventType.FX_VisibleUI, this, visible);
    }

    public override void Dispose()
    {
        base.Dispose();
        _args = [];
    }

    internal void LoadAndOpen(object?[] args)
    {
        _args = args;
        showLoading();
        assetHandle = Module.LoadUI(UIPath, UINode.ToString(), OnTemplateLoaded);
    }

    internal IEnumerator CloseAsync()
    {
        // Whatever comes of the close, a template that is still on its way must not appear.
        m_isDispose = !isInstance;
        if (gameObject.IsAlive())
            ClosingCover.Lay(gameObject);
        try
        {
            CloseBefore();
            // A routine of its own, so that one that fails does not keep the window.
            yield return CloseAnim switch
            {
                EUIAnim.Customize => UpdateManager.Instance.StartRoutine(CloseAnimCustomize()),
                EUIAnim.None when gameObject.IsAlive() && gameObject.GetComponent<IClosingMotion>() is { } motion => UpdateManager.Instance.StartRoutine(motion.Close()),
                _ => Module.UIAnim(gameObject, CloseAnim),
            };
            m_isDispose = true;
            yield return Wait.EndOfFrame;
            SetVisible(false);
        }
        finally
        {
            GlobalEngineAPI.Destroy(gameObject);
            Dispose();
        }

        yield return Wait.EndOfFrame;
        assetHandle?.Release();
        MsgDispatcher.SendMessage(GlobalEventType.CloseUI, this);
    }

    internal void CloseNow()
    {
        m_isDispose = true;
        try
        {
            CloseBefore();
        }
        finally
        {
            GlobalEngineAPI.Destroy(gameObject);
            Dispose();
        }
    }

    protected virtual IEnumerator OpenAnimCustomize()
    {
        yield break;
    }

    protected virtual IEnumerator CloseAnimCustomize()
    {
        yield break;
    }

    protected virtual void showLoading()
    {
        if (EnableLoading)
            Module.Loading?.SetActive(true);
    }

    protected virtual void closeLoading()
    {
        if (EnableLoading)
            Module.Loading?.SetActive(false);
    }

    /// <summary>The first step of every close.</summary>
    protected virtual void CloseBefore() { }

    /// <summary>The window is open and its animation over.</summary>
    protected virtual void OpenLater() { }

    /// <summary>Where the window stands among those of its layer: above all that are open, unless it knows better.</summary>
    protected virtual int FindSortingOrder()
    {
        var order = Module.UIWindowCanvasSortingOrderBy300
            ? (windowNum - 1) * WideSortingStep + FirstWideSortingOrder
            : (windowNum - 1) * SortingStep + FirstSortingOrder;
        // So does whatever opens above one that covers them.
        return Module.UIList.Values.Any(static window => window.CoversScreen) ? AboveBars + order : order;
    }

    private void OnTemplateLoaded(SceneObject? loaded)
    {
        closeLoading();
        if (!m_isDispose && loaded.IsAlive() && TryBind(loaded))
        {
            UpdateManager.Instance.StartRoutine(OpenRoutine());
            return;
        }

        var isMissed = !m_isDispose;
        // Half a window may cover the screen without a button that works. Whoever shows it again gets a new try.
        if (isMissed)
            Module.CloseNow(this);
        if (loaded.IsAlive())
            loaded.DestroyNow();
        assetHandle?.Release();
        if (isMissed)
            Unanswered?.Invoke();
    }

    private bool TryBind(SceneObject loaded)
    {
        try
        {
            initGameObject(loaded);
            SetWindowCanvas();
            Refresh();
            return true;
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"{GetType().Name}, which cannot open and goes");
            return false;
        }
    }

    private void SetWindowCanvas()
    {
        if (UINode != EUINode.UIWindow)
            return;
        windowNum = Module.GetWindowNum() + 1;
        var canvas = gameObject.GetComponent<Canvas>() ?? gameObject.AddComponent<Canvas>();
        canvas.OverridesSorting = true;
        canvas.SortingLayer = SortingLayers.Windows;
        canvas.SortingOrder = FindSortingOrder();
    }

    private IEnumerator OpenRoutine()
    {
        yield return OpenAnim == EUIAnim.Customize ? OpenAnimCustomize() : Module.UIAnim(gameObject, OpenAnim);
        if (m_isDispose)
            yield break;
        OpenLater();
        MsgDispatcher.SendMessage(GlobalEventType.OpenUI, this);
    }
}

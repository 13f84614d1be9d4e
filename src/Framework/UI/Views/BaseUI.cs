using System.Collections;

namespace Ferrox;

/// <summary>The base class of windows. A window belongs to a layer of the interface. <see cref="UIModule"/> opens it with arguments, and closes it.</summary>
public abstract class BaseUI : UIObject
{
    private const int FirstSortingOrder = 10;
    private const int SortingStep = 3;
    private const int FirstWideSortingOrder = 100;
    private const int WideSortingStep = 200;

    // The home screen's bars, such as the one with the player's gold, have sorting orders of 999 at most.
    private const int AboveBarsSortingOrder = 1000;

    private object?[] _args = [];
    private AssetHandle? assetHandle;

    /// <summary>The layer of the window.</summary>
    /// <remarks>Subclasses set it in their constructors, like <see cref="OpenAnim"/>, <see cref="CloseAnim"/> and <see cref="EnableLoading"/>.</remarks>
    public EUINode UINode { get; protected set; } = EUINode.UIWindow;

    public EUIAnim OpenAnim { get; protected set; }

    public EUIAnim CloseAnim { get; protected set; }

    /// <summary>Whether the screen is covered while the window's template is loading.</summary>
    public bool EnableLoading { get; protected set; }

    /// <summary>Called just before <see cref="CloseSelf"/> closes the window.</summary>
    public Action? CloseAction { get; set; }

    /// <summary>The number of the window among those of the layer UIWindow, from 1; 0 on other layers.</summary>
    public int windowNum { get; private set; }

    /// <summary>Called when the window cannot open, see <see cref="UIModule.ShowOrCallBack"/>.</summary>
    public Action? OnOpenFailed { get; set; }

    protected static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    protected bool CoversScreen => isInstance && UINode == EUINode.UIWindow && gameObject.GetComponent<IScreenCover>() is { CoversScreen: true };

    /// <summary>The first argument of this type with which the window was opened.</summary>
    public T? GetArg<T>() => _args.OfType<T>().FirstOrDefault();

    /// <summary>The argument with this index with which the window was opened; the default value if there were fewer arguments.</summary>
    public T? GetArg<T>(int index) => index < _args.Length && _args[index] is { } given ? (T)given : default;

    /// <summary>Waits until the window has its scene object, or was closed.</summary>
    public virtual async Task Await() => await UpdateManager.Instance.StartRoutine(AwaitIEnumerator());

    /// <summary>As <see cref="Await"/>, but for routines.</summary>
    public virtual IEnumerator AwaitIEnumerator()
    {
        while (!isInstance && !m_isDispose)
            yield return null;
        if (!m_isDispose)
            MsgDispatcher.SendMessage(GlobalEventType.FX_LoadUIOver, this);
    }

    public virtual void CloseSelf()
    {
        // If this window is already closing, the open window of this class is a new one, which must stay open.
        if (UIModule.GetUI(GetType().Name) != this)
            return;
        CloseAction?.Invoke();
        UIModule.CloseForName(GetType().Name);
    }

    /// <summary>Updates the window with the present data. It is also called once when the window opens.</summary>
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
        assetHandle = UIModule.LoadUI(UIPath, UINode.ToString(), OnTemplateLoaded);
    }

    internal IEnumerator CloseAsync()
    {
        // A template that is still loading must not appear, even if the close fails.
        m_isDispose = !isInstance;
        if (gameObject.IsAlive())
            ClosingCover.AddTo(gameObject);
        try
        {
            CloseBefore();
            // The animation is a routine of its own, so that an exception in it does not keep the window open.
            yield return CloseAnim switch
            {
                EUIAnim.Customize => UpdateManager.Instance.StartRoutine(CloseAnimCustomize()),
                EUIAnim.None when gameObject.IsAlive() && gameObject.GetComponent<IClosingAnimation>() is { } animation
                    => UpdateManager.Instance.StartRoutine(animation.PlayClosing()),
                _ => UIModule.UIAnim(gameObject, CloseAnim),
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
            UIModule.Loading?.SetActive(true);
    }

    protected virtual void closeLoading()
    {
        if (EnableLoading)
            UIModule.Loading?.SetActive(false);
    }

    /// <summary>Called first when the window closes.</summary>
    protected virtual void CloseBefore() { }

    /// <summary>Called when the window is open, and its opening animation has ended.</summary>
    protected virtual void OpenLater() { }

    /// <summary>The sorting order of the window in its layer: above all open windows, unless the class of the window chooses another.</summary>
    protected virtual int FindSortingOrder()
    {
        var order = UIModule.UIWindowCanvasSortingOrderBy300
            ? (windowNum - 1) * WideSortingStep + FirstWideSortingOrder
            : (windowNum - 1) * SortingStep + FirstSortingOrder;
        // A window that covers the whole screen, and every window above it, must be drawn in front of the home screen's bars.
        return UIModule.UIList.Values.Any(static window => window.CoversScreen) ? AboveBarsSortingOrder + order : order;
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
        // A window that is only partly bound could cover the screen without a working button, so it is closed and can be opened anew.
        if (isMissed)
            UIModule.CloseNow(this);
        if (loaded.IsAlive())
            loaded.DestroyNow();
        assetHandle?.Release();
        if (isMissed)
            OnOpenFailed?.Invoke();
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
            Log.Exception(failure, $"The window {GetType().Name} cannot open and is removed");
            return false;
        }
    }

    private void SetWindowCanvas()
    {
        if (UINode != EUINode.UIWindow)
            return;
        windowNum = UIModule.GetWindowNum() + 1;
        var canvas = gameObject.GetComponent<Canvas>() ?? gameObject.AddComponent<Canvas>();
        canvas.OverridesSorting = true;
        canvas.SortingLayer = SortingLayers.Windows;
        canvas.SortingOrder = FindSortingOrder();
    }

    private IEnumerator OpenRoutine()
    {
        yield return OpenAnim == EUIAnim.Customize ? OpenAnimCustomize() : UIModule.UIAnim(gameObject, OpenAnim);
        if (m_isDispose)
            yield break;
        OpenLater();
        MsgDispatcher.SendMessage(GlobalEventType.OpenUI, this);
    }
}

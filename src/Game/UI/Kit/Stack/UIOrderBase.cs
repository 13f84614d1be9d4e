namespace Proj_pavik;

/// <summary>The base of windows that are put on the window stack when they open, and removed from it when they are disposed of.</summary>
public abstract class UIOrderBase : BaseUI, IUIOrder
{
    // A sorting order below that of the home screen's tab bar, which is 13 while a window covers the home screen.
    private const int SortingOrderBelowTabs = 11;

    private SpecialUIState? specialUIState;
    private List<AutoLayerSet>? layerSets;

    /// <summary>
    /// The weight of the window; subclasses set it in the constructor. When a window opens, it closes all windows with the same or a higher weight,
    /// on its own layer and on higher ones.
    /// </summary>
    public int Weight { get; protected set; } = 10;

    public virtual bool CoversLowerWindows => true;

    /// <summary>
    /// The states of the home screen's status panel and tab bar while this window is on top; subclasses set them in the constructor. If this is null,
    /// a page hides both, and any other window doesn't change them.
    /// </summary>
    protected UIShowState[]? ShowStates { get; set; }

    public override void Dispose()
    {
        base.Dispose();
        UIOrderManager.Instance.Remove(this);
    }

    public virtual void OnWakeup() { }

    public virtual void OnSleep(int weight) { }

    public virtual int GetUIWeight() => Weight;

    public int GetUINode() => (int)UINode;

    public SpecialUIState? GetSpecialUIState() => specialUIState;

    /// <summary>To be called when the window has changed its own sorting order.</summary>
    public virtual void AutoSetCanvasLayers()
    {
        layerSets ??= [.. gameObject.GetComponentsInChildren<AutoLayerSet>(includeInactive: true)];
        foreach (var part in layerSets)
            part.SetLayers();
    }

    public virtual void CloseByWeight(int weight) => CloseSelf();

    public virtual void CloseByForce() => CloseSelf();

    protected override void Awake()
    {
        base.Awake();
        if (ShowStates is null && gameObject.GetComponent<KitPageMarker>() is not null)
            InitUIShowState(UIShowState.HideAll, UIShowState.HideAll);
        UpdateSpecialUIState(ShowStates);
        UIOrderManager.Instance.AddIn(this);
    }

    /// <summary>Places pages that are opened by the home screen's tabs below the tab bar, so that it stays visible.</summary>
    protected override int FindSortingOrder()
        => !CoversScreen && ShowStates is [_, >= UIShowState.Show0 and <= UIShowState.Show4] ? SortingOrderBelowTabs : base.FindSortingOrder();

    protected void InitUIShowState(UIShowState hud, UIShowState tabBar) => ShowStates = [hud, tabBar];

    protected void UpdateSpecialUIState(UIShowState[]? states)
    {
        if (states is not null)
            specialUIState = new SpecialUIState(this, states);
    }
}

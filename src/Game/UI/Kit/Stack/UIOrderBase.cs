namespace Proj_pavik;

/// <summary>A window that stands on the window stack from when it is bound until it is disposed.</summary>
public abstract class UIOrderBase : BaseUI, IUIOrder
{
    // The bar with the tabs of home stands at 13 while something covers home.
    private const int BelowTabs = 11;

    private SpecialUIState? suState;
    private List<AutoLayerSet>? layerSets;

    /// <summary>Set in the constructor: the window closes those on its layer and above that weigh as much or more.</summary>
    public int Weight { get; protected set; } = 10;

    public virtual bool IsCover => true;

    /// <summary>Set in the constructor; without them a page hides the home screen's panels, and any other window leaves them alone.</summary>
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

    public SpecialUIState? GetSpecialUIState() => suState;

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
        if (ShowStates is null && gameObject.GetComponent<KitPage>() is not null)
            InitUIShowState(UIShowState.HideAll, UIShowState.HideAll);
        UpdateSpecialUIState(ShowStates);
        UIOrderManager.Instance.AddIn(this);
    }

    /// <summary>A page that one of the tabs leads to leaves them in sight.</summary>
    protected override int FindSortingOrder()
        => !CoversScreen && ShowStates is [_, >= UIShowState.Show0 and <= UIShowState.Show4] ? BelowTabs : base.FindSortingOrder();

    protected void InitUIShowState(UIShowState hud, UIShowState tabBar) => ShowStates = [hud, tabBar];

    protected void UpdateSpecialUIState(UIShowState[]? states)
    {
        if (states is not null)
            suState = new SpecialUIState(this, states);
    }
}

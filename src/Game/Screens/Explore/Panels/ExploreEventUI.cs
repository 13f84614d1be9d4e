namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows an event, in a panel for its kind. Opened with the row of the event. Panels are kept for further events until the window closes.</summary>
public sealed class ExploreEventUI : UIOrderBase
{
    private const string PanelPath = "item/ExploreEventContent";

    // The panels by the kind of event. The value is null while a panel is loading, or if its template is missing.
    private readonly Dictionary<int, IEventBase_New?> eventPanels = [];
    private ExEvent? currentEvent;

    public ExploreEventUI() => Weight = 53;

    private IEventBase_New? Panel => eventPanels.GetValueOrDefault(currentEvent?.uiType ?? 0);

    public void ShowEvent(ExEvent row)
    {
        Panel?.SwitchEvent(isOn: false);
        currentEvent = row;
        // An event that comes before the window has loaded is shown by Awake.
        if (!isInstance)
            return;
        if (eventPanels.TryAdd(row.uiType, null))
            AssetLoader.Instance.AsyncLoadPrefab(PanelPath + row.uiType, template => InsContent(template, row.uiType));
        else if (Panel is not null)
            ShowPanel();
    }

    public override void OnWakeup() => (Panel as ExploreShopEvent)?.ShowGoods();

    /// <summary>Lets only the pages of home's tabs close this window, so that a player who leaves to get missing items finds the event again.</summary>
    public override void CloseByWeight(int weight)
    {
        if (weight <= UIOrderManager.TabPageWeight)
            CloseSelf();
    }

    protected override void InitializeComponent()
    {
        Get<Button>("CloseBG").AddClick(() => ExploreSystemControl.Instance.LeaveEvent(currentEvent!));
        Listen(MyGlobalEventType.Smuggle_RefreshEventUI, _ => (Panel as SmuggleEventUI)?.RefreshEvent());
    }

    protected override void Awake()
    {
        base.Awake();
        if (ExChapterDictionary.GetParam(ExploreSystemControl.DataFacade.ExChapterID) is { } voyage)
            Get<AsyncTextureView>("Sky").Show($"UI_BG/planet{voyage.bgid}.png", Color.White);
        if ((currentEvent ?? GetArg<ExEvent>(0)) is { } first)
            ShowEvent(first);
    }

    private void InsContent(SceneObject? template, int uiType)
    {
        if (!isInstance)
            return;
        if (template?.Clone(Get("EventContent").Transform).GetComponent<IEventBase_New>() is { } made)
            eventPanels[uiType] = made;
        else if (template is not null)
            Log.Error($"The template for events of uiType {uiType}, such as {currentEvent!.id}, has no {nameof(IEventBase_New)}, "
                + "so the player can only leave the event.");
        // Another event may have begun while the template was loading.
        if (currentEvent!.uiType == uiType)
            ShowPanel();
        else
            eventPanels[uiType]?.SwitchEvent(isOn: false);
    }

    private void ShowPanel()
    {
        Panel?.SwitchEvent(isOn: true);
        Panel?.InitEvent(currentEvent!);
        Get("CloseBG").SetActive(Panel is not { HasLeaveButton: true });
    }
}

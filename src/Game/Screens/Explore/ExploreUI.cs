using ExploreSystem.Map;

namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// The window where the player explores: it shows the map with its cities, the progress of the voyage
/// and the rewards that wait, and starts flights.
/// </summary>
public sealed class ExploreUI : UIOrderBase
{
    private const int CarryStoreEventId = 999;
    private const int MaxVisibleWaitingEvents = 3;
    private const float MapMoveSeconds = 0.3f;
    private const string RenownSpriteName = "rongyubi";

    // How far the map can be pulled from its middle, to each side.
    private static readonly Vector2 MaxMapOffset = new(1080, 420);

    private static readonly string[] MapOutletNames = ["MapContentLeft", "MapContent", "MapContentRight"];

    private ExploreFlight flightAnimation = null!;
    private CoordinateReadout coordinateReadout = null!;
    private RectTransform map = null!;
    private bool isStoreRequested;

    public ExploreUI()
    {
        Weight = 52;
        InitUIShowState(UIShowState.Show3, UIShowState.HideAll);
    }

    private static ExploreDataFacade ExploreDataFacade => ExploreSystemControl.DataFacade;

    private static ExploreOnGoingEventControl ExploreOnGoingEventControl => ExploreSystemControl.EventOnGoingCtrl;

    private static bool CanGetFuel => DailyDataControl.I.GetData(StrConst.DailyFuelObtainCount) > 0;

    /// <summary>Whether an event is open. This includes an event whose window is still loading, so that no other event takes its place.</summary>
    private static bool IsEventOpen => UIModule.GetUI<ExploreEventUI>() is not null;

    /// <summary>
    /// Opens the store on board.
    /// While this window is loading, the store waits for it, because the window would close the store when it appears.
    /// </summary>
    public void ShowCarryStore()
    {
        isStoreRequested = !isInstance;
        if (isInstance && !IsEventOpen)
            ExploreSystemControl.EventCtrl.OpenEvent(CarryStoreEventId);
    }

    /// <summary>Updates the progress of the voyage, and the fuel.</summary>
    public void RefreshUI()
    {
        if (!isInstance)
            return;
        var progress = ExploreDataFacade.GetProgress(ExploreDataFacade.ExChapterID);
        var voyageName = LangText.GetText(ExChapterDictionary.GetParam(ExploreDataFacade.ExChapterID)?.name);
        Get<Text>("CP_Text").Content = LangText.FormatNameAndValue(voyageName, $"{progress}%");
        Get<KitBar>("Progress").Show(progress / 100f);
        RefreshExploreBtn();
    }

    /// <summary>
    /// Updates the fuel and the button that starts a flight.
    /// Without fuel, the button leads to more, or is locked if there is none left today.
    /// </summary>
    public void RefreshExploreBtn()
    {
        var hasFuel = ExploreDataFacade.Fuel > 0;
        var isOver = !hasFuel && !CanGetFuel;
        Get<Text>("Text_fuel").Content = Utils_String.GetNumber(ExploreDataFacade.Fuel);
        Get<LocalisedText>("Text_explore").Key = hasFuel ? "startExplore" : "ObtainFuel";
        var lookWithoutFuel = isOver ? ButtonLook.Locked : ButtonLook.Plain;
        Get<KitButton>("Btn_explore").Look = hasFuel ? ButtonLook.Go : lookWithoutFuel;
        Get<Button>("Btn_explore").IsInteractable = !isOver;
        Get("Cost").SetActive(hasFuel);
        Get("Img_Mask").SetActive(isOver);
    }

    /// <summary>Shows the waiting rewards that will be ready first, sorted by the time that is left.</summary>
    public void ShowOnGoingReward()
    {
        if (!isInstance)
            return;
        var owners = ExploreOnGoingEventControl.OnGoingRewardIds;
        var types = ExploreOnGoingEventControl.OnGoingRewardTypes;
        var slots = Enumerable.Range(0, owners.Length).Where(slot => owners[slot] != 0)
            .OrderBy(static slot => CountdownControl.I.GetCountdownTime(ExploreOnGoingEventControl.GetCountdownKey(slot))).Take(MaxVisibleWaitingEvents);
        Cells<ExCountDownItem>("Content", "ExCountDownItem")
            .Show(slots.Index(), (cell, place) => cell.SetData(owners[place.Item], types[place.Item], place.Item, place.Index));
    }

    /// <summary>Moves the map sideways until the point is in the middle, or as close to it as the edge of the map allows.</summary>
    public void SetCurrentPos(MapPoint point)
    {
        if (isInstance)
            map.TweenAnchoredX(Math.Clamp(-point.pos.X, -MaxMapOffset.X, MaxMapOffset.X), MapMoveSeconds).EndWhenDestroyed(map);
    }

    public override void OnWakeup()
    {
        base.OnWakeup();
        RedDotCtr.I.NotifyAll(RedDotType.ExploreTreaureBox_canput);
        RefreshExploreBtn();
    }

    /// <summary>Lets only the pages of the home screen's tabs close this window. It stays open below all other windows.</summary>
    public override void CloseByWeight(int weight)
    {
        if (weight <= UIOrderManager.TabPageWeight)
            CloseSelf();
    }

    public override void Dispose()
    {
        base.Dispose();
        NewObjectPoolMgr.Instance.ImagePool.StopFly(RenownSpriteName);
    }

    protected override void InitializeComponent()
    {
        map = Get("BG").RectTransform;
        flightAnimation = new ExploreFlight(this);
        coordinateReadout = new CoordinateReadout(Get<Text>("Text_E"), Get<Text>("Text_N"));
        Get<Button>("Btn_Back").AddClick(GoBack);
        Get<Button>("Btn_Box").AddClick(static () => UIModule.Show<TreasureBoxUI>());
        Get<Button>("Btn_CarryStore").AddClick(ShowCarryStore);
        Get<Button>("ChapterProgress").AddClick(ExploreSystemControl.Instance.ShowExploreChapterPorgressReward);
        Get<Button>("Btn_explore").AddClick(Explore);
        Get<Button>("Btn_fuel").AddClick(static () => UIModule.Show<EnergyObtainUI>(1));
        Get<ScrollView>("Scroll_map").Changed.Add(_ => UpdateEdgeArrows());
    }

    protected override void Awake()
    {
        base.Awake();
        if (ExChapterDictionary.GetParam(ExploreDataFacade.ExChapterID) is { } voyage)
            LoadMap(voyage);
        Cells<CityItem>("CityParentt", "CityItem").Show(ExploreMapCityDictionary.GetParamList(), static (cell, city) => cell.SetData(city));
        UpdateEdgeArrows();
        ShowOnGoingReward();
        RefreshUI();
        CallEveryFrame(RefreshTime);
        CallEveryFrame(coordinateReadout.Update);
        Listen(MyGlobalEventType.UserData_Change, _ => RefreshExploreBtn());
        if (isStoreRequested)
            ShowCarryStore();
    }

    private void LoadMap(ExChapter voyage)
    {
        var light = voyage.bgColor is [var red, var green, var blue] ? Color.FromBytes((byte)red, (byte)green, (byte)blue) : Color.White;
        foreach (var (place, name) in MapOutletNames.Index())
            Get<AsyncTextureView>(name).Show($"UI_BG/map{voyage.bgid}_{place + 1}.png", light);
    }

    private void RefreshTime()
    {
        foreach (var cell in Cells<ExCountDownItem>("Content"))
            cell.RefreshTime();
    }

    /// <summary>Shows an arrow at each side where the map goes on.</summary>
    private void UpdateEdgeArrows()
    {
        var place = map.AnchoredPosition;
        Get("jiantou1").SetActive(place.X + 0.01f <= MaxMapOffset.X);
        Get("jiantou2").SetActive(place.X - 0.01f >= -MaxMapOffset.X);
        Get("jiantou3").SetActive(place.Y - 0.01f >= -MaxMapOffset.Y);
        Get("jiantou4").SetActive(place.Y + 0.01f <= MaxMapOffset.Y);
    }

    private void GoBack()
    {
        CloseSelf();
        ChallengeControl.I.EnterChallengeUI();
    }

    private void Explore()
    {
        if (flightAnimation.IsFlying || IsEventOpen)
            return;
        if (ExploreDataFacade.Fuel < 1)
        {
            OfferFuelIfAvailable();
            return;
        }

        if (ExploreDataFacade.RandomExEvent() is not { } row || ExploreDataFacade.RandomCityID(row.groupID) is not { } city)
            return;
        Utils_Log.ExploreLog($"探索城市：{city.id}");
        SetFlightMode(isFlying: true);
        coordinateReadout.Seek(CityItem.GetMapPosition(city));
        flightAnimation.FlyTo(city, () => OnArrival(row));
    }

    private static void OfferFuelIfAvailable()
    {
        if (CanGetFuel)
            ExploreSystemControl.OpenFuelWindow();
    }

    private void OnArrival(ExEvent row)
    {
        ExploreDataFacade.UseFule();
        RefreshExploreBtn();
        SetFlightMode(isFlying: false);
        ExploreSystemControl.EventCtrl.OpenEvent(row.id);
    }

    /// <summary>Hides the buttons during a flight and shows the coordinates instead; afterwards the buttons come back.</summary>
    private void SetFlightMode(bool isFlying)
    {
        Get("Tips").SetActive(isFlying);
        Get("coorPart").SetActive(isFlying);
        Get("TopPart").SetActive(!isFlying);
        Get("Options").SetActive(!isFlying);
        Get<RawImage>("Img_cover").IsPointerTarget = isFlying;
        UpdateSpecialUIState([isFlying ? UIShowState.HideAll : UIShowState.Show3, UIShowState.HideAll]);
        SpecialUIManager.Instance.AddIn(this);
    }
}

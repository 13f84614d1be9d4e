using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The missions of the planet in the centre, on one of three tracks: to choose one, and to fly it.</summary>
public sealed class SelectMissionUI : Component
{
    private const string ViewName = "3DSceneUICamera (SelectMissionView)";
    private const float ButtonSeconds = 0.3f;
    private const float HintSeconds = 2;
    private const float StarPowerSeconds = 1;
    private const int StarsOfMission = 3;

    // The second and the third mission, while they are open and not won.
    private static readonly int[] HintedMissions = [1002, 1003];

    public SceneObject elementTemplate = null!;
    public Button ConfirmButton = null!;
    public Button LeftButton = null!;
    public Button RightButton = null!;
    public Button PlayButton = null!;
    public Button SweepButton = null!;

    /// <summary>How often the mission can still be swept today.</summary>
    public Text RemainCountTip = null!;
    public SceneObject ButtonPart = null!;

    public HomeShip Ship = null!;

    /// <summary>Shows where to tap, to those who don't.</summary>
    public SceneObject eff_dianji = null!;

    /// <summary>The choice of tracks.</summary>
    public Toggle tog_simple = null!;
    public Toggle tog_hard = null!;
    public Toggle tog_nightmare = null!;

    /// <summary>How many stars each track has brought on this planet.</summary>
    public Text[] Stars = [];

    /// <summary>The light of a harder track.</summary>
    public Image img_mode = null!;

    /// <summary>A star that flies to the ladder, and the light with which it arrives.</summary>
    public SceneObject StarPowerStart = null!;
    public SceneObject StarPowerEnd = null!;

    private CenterOnChild centerOnChild = null!;
    private Tween? buttonTween;
    private Vector3 starPowerOrigin;
    private RectTransform[] cellPool = [];
    private RectTransform[] cells = [];
    private MissionItem[] missionItems = [];
    private int[] places = [];
    private Mission?[] missions = [];
    private MissionMode missionMode;
    private int selectedIndex;
    private int hintedMission;
    private float hintTimer = HintSeconds;

    /// <summary>Whether there are missions to see since the panel was made.</summary>
    public static bool isFirstInit { get; private set; }

    /// <summary>Gets the place and the row of the mission in the centre.</summary>
    public Action<int, Mission?>? OnCenterMoveFinishEvent { get; set; }

    /// <summary>The one in the centre.</summary>
    public Mission? CurrentMission => missions.ElementAtOrDefault(selectedIndex);

    private static PlayDataManager Progress => PlayDataManager.Instance;

    /// <summary>Another window is about to come, or shows what a sweep has brought, of which no stack knows.</summary>
    private static bool IsPlayerElsewhere => FerroxEntry.GetModule<UIModule>().UIList.Values.Any(static window => window is WinUI or UIOrderBase { isInstance: false, IsCover: true });

    private static bool HasTracks => HomeControl.CheckJumpUI(UIEnum.SelectMissionMode, showMessage: false);

    private Toggle[] Tracks => [tog_simple, tog_hard, tog_nightmare];

    /// <param name="ids">The chapter's missions, those of the normal track.</param>
    /// <param name="position">Which of them comes to the centre; one that there is not stands for the first.</param>
    public void RefreshMissionItem(int[] ids, int position, MissionMode mode)
    {
        centerOnChild.OnCenterMoveFinish = OnMissionCentred;
        centerOnChild.OnStartDragEvent = OnMissionDragStart;
        (places, missionMode) = (ids, mode);
        selectedIndex = position >= 0 && position < ids.Length ? position : 0;
        BuildItems(ids.Length);
        RefreshMode();
        centerOnChild.SetLayout(cells, selectedIndex);
    }

    public void SelectButtonType()
    {
        var confirm = ConfirmButton.GetComponent<KitButton>()!;
        if (CurrentMission is { } mission && Progress.GetMissionFinishState(mission.id) == MissionFinishState.IsLock)
            confirm.Lock(TellLock());
        else
            confirm.Show(ButtonLook.Go);
        ShowPrice();
        var canSweep = CurrentMission is { } won && Progress.GetMissionFinishState(won.id) >= MissionFinishState.Pass
            && Progress.GetStarCount(won) == StarsOfMission && HomeControl.CheckJumpUI(UIEnum.SweepTipUI, showMessage: false);
        ConfirmButton.SceneObject.SetActive(!canSweep);
        PlayButton.SceneObject.SetActive(canSweep);
        SweepButton.SceneObject.SetActive(canSweep);
        RemainCountTip.SceneObject.SetActive(canSweep);
        if (canSweep)
            RemainCountTip.Content = LangText.GetFormat("leftSweepCount", MissionSweep.CountLeft(CurrentMission!.id));
    }

    /// <summary>Hides the buttons while the row moves.</summary>
    public void PlayTween(bool hide)
    {
        buttonTween?.Kill();
        buttonTween = ButtonPart.Transform.TweenScale(hide ? 0 : 1, ButtonSeconds);
    }

    /// <summary>Shows that the stars give more now.</summary>
    public void PlayStarPower()
    {
        StarPowerEnd.SetActive(false);
        StarPowerStart.SetActive(true);
        StarPowerStart.Transform.TweenLocalPosition(Vector3.Zero, StarPowerSeconds).From(starPowerOrigin).OnFinished(() =>
        {
            StarPowerStart.SetActive(false);
            StarPowerEnd.SetActive(true);
        });
    }

    protected override void OnCreated()
    {
        centerOnChild = GetComponentInChildren<CenterOnChild>(includeInactive: true)!;
        elementTemplate.SetActive(false);
        isFirstInit = false;
        starPowerOrigin = StarPowerStart.Transform.LocalPosition;
        ConfirmButton.AddClick(OnPlay);
        PlayButton.AddClick(OnPlay);
        SweepButton.AddClick(OnSweep);
        LeftButton.AddClick(() => Step(next: false));
        RightButton.AddClick(() => Step(next: true));
        tog_simple.AddClick(() => ChangeMode(MissionMode.Normal));
        tog_hard.AddClick(() => ChangeMode(MissionMode.Hard));
        tog_nightmare.AddClick(() => ChangeMode(MissionMode.Nightmare));
        MsgDispatcher.AddEventListener(MyGlobalEventType.TotalRank_Change, ShowOwnPower);
        MsgDispatcher.AddEventListener(MyGlobalEventType.Reward_MissionGeted, ShowTakenStars);
        MsgDispatcher.AddEventListener(MyGlobalEventType.UserData_Change, HearNewItems);
    }

    protected override void OnEnabled() => hintedMission = Array.Find(HintedMissions, static id => Progress.GetMissionFinishState(id) == MissionFinishState.Unlock);

    protected override void OnFrame() => ShowHint();

    protected override void OnDisabled()
    {
        StarPowerStart.SetActive(false);
        StarPowerEnd.SetActive(false);
    }

    protected override void OnDestroyed()
    {
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.TotalRank_Change, ShowOwnPower);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.Reward_MissionGeted, ShowTakenStars);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.UserData_Change, HearNewItems);
    }

    // Goes to the player's furthest mission on that track, wherever it is.
    private static void ChangeMode(MissionMode mode)
    {
        if (mode == MissionMode.Normal || HomeControl.CheckJumpUI(UIEnum.SelectMissionMode, showMessage: true))
            MsgDispatcher.SendMessage(MyGlobalEventType.OnChangeMission, Progress.GetLastMissionIDByMode(mode));
    }

    // Cells stay for the next planet.
    private void BuildItems(int count)
    {
        var known = cellPool.Length;
        if (known < count)
        {
            Array.Resize(ref cellPool, count);
            for (var i = known; i < count; i++)
                cellPool[i] = elementTemplate.Clone(centerOnChild.GetComponent<ScrollView>()!.Content).RectTransform;
        }

        foreach (var cell in cellPool)
            cell.SceneObject.SetActive(false);
        cells = cellPool[..count];
        missionItems = Array.ConvertAll(cells, static cell => cell.GetComponent<MissionItem>()!);
        isFirstInit = true;
    }

    private void RefreshMode()
    {
        foreach (var (mode, toggle) in Tracks.Index())
        {
            toggle.IsOn = mode == (int)missionMode;
            toggle.SceneObject.SetActive(mode == 0 || HasTracks);
            // The only track needs no name, and is not chosen.
            var light = toggle.GetComponent<KitLight>()!;
            light.Words!.SceneObject.SetActive(HasTracks);
            light.Picture.SceneObject.SetActive(HasTracks);
            Stars[mode].Content = CountStars((MissionMode)mode);
        }

        LeftButton.GetComponent<Image>()?.SetSpriteAuto($"bt_fanye{(int)missionMode}");
        RightButton.GetComponent<Image>()?.SetSpriteAuto($"bt_fanye{(int)missionMode}");
        img_mode.SceneObject.SetActive(missionMode != MissionMode.Normal);
        if (missionMode != MissionMode.Normal)
            img_mode.SetSpriteAuto($"di_fenwei{(int)missionMode}");

        missions = GetMissions(missionMode);
        for (var i = 0; i < missions.Length; i++)
            missionItems[i].InitItem(missions[i], centerOnChild.SideElementNum, missionMode);
        SelectButtonType();
        SelectItems();
    }

    private Mission?[] GetMissions(MissionMode mode) => Array.ConvertAll(places, id => MissionDictionary.GetParam(PlayDataManager.GetMissionIdByMode(id, mode)));

    private string CountStars(MissionMode mode)
        => $"{GetMissions(mode).Sum(static mission => mission is null ? 0 : Progress.GetStarCount(mission))}/{places.Length * StarsOfMission}";

    private void SelectItems()
    {
        for (var i = 0; i < missionItems.Length; i++)
            missionItems[i].Select(i == selectedIndex);
    }

    private void Step(bool next)
    {
        centerOnChild.SetNext(next);
        SelectButtonType();
        PlayTween(hide: true);
    }

    private void OnMissionCentred(int position)
    {
        selectedIndex = position;
        OnCenterMoveFinishEvent?.Invoke(position, CurrentMission);
        SelectButtonType();
        PlayTween(hide: false);
        SelectItems();
    }

    private void OnMissionDragStart()
    {
        MsgDispatcher.SendMessage(MyGlobalEventType.OnStartDragMission);
        SelectButtonType();
        PlayTween(hide: true);
    }

    private void OnPlay()
    {
        // Home may be on its way to the next one already.
        if (CurrentMission is not { } mission || mission != HomeDataCenter.CurMission || IsPlayerElsewhere)
            return;
        // Whoever has won it again wants it, and is not taken to the next one meanwhile.
        if (Progress.GetMissionPassTime(mission.id) > 1)
            Progress.SetPlanetMissionID(PlayDataManager.GetPlanetChapter(mission.id), mission.id);
        // Whoever is faster than the way to the next mission does not fly the last one again.
        else if (SpecialUIManager.Instance.SelectMissionView?.MoveOn() == true)
            return;
        if (Progress.GetMissionFinishState(mission.id) < MissionFinishState.Unlock)
            EasyFunction.ShowMessage(TellLock());
        else if (NewInfinityControl.I.AsksToFlyByItself(mission.Recpower))
            FerroxEntry.GetModule<UIModule>().Show<AutoBattleTipUI>(mission);
        else
            Ship.Depart(() => Prepare(mission));
    }

    // Who has gone elsewhere while the ship flew stays there.
    private static void Prepare(Mission mission)
    {
        if (UIOrderManager.Instance.IsUsed(ViewName) && !IsPlayerElsewhere)
            MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.MisiionPrepareUI, mission);
    }

    private void OnSweep()
    {
        if (CurrentMission is { } mission && !IsPlayerElsewhere)
            MissionSweep.TrySweep(mission);
        SelectButtonType();
    }

    // Red while there is too little of it.
    private void ShowPrice()
    {
        var mission = CurrentMission?.id ?? 0;
        var price = EnergyControl.GetPrice(mission);
        ConfirmButton.GetComponent<KitButton>()!.SetPrice(price);
        PlayButton.GetComponent<KitButton>()!.SetPrice(price);
        SweepButton.GetComponent<KitButton>()!.SetPrice(MissionSweep.GetPrice(mission));
    }

    private void HearNewItems(object?[]? args) => ShowPrice();

    // On a harder track a mission may also wait for the same one on the track below. The first one of a planet waits for one that is not in this row.
    private string TellLock()
    {
        var isWonBelow = missionMode == MissionMode.Normal
            || Progress.GetMissionFinishState(PlayDataManager.GetMissionIdByMode(places[selectedIndex], missionMode - 1)) >= MissionFinishState.Pass;
        return isWonBelow && selectedIndex == 0 && ChapterDictionary.GetParam(PlayDataManager.GetPlanetChapter(places[0]) - 1) is { Missions: [.., var before] }
            ? PlayDataManager.TellLack(PlayDataManager.GetMissionIdByMode(before, missionMode))
            : LangText.GetText(isWonBelow ? "lastLevelTip" : "lastModeTip");
    }

    private void ShowHint()
    {
        if (hintedMission == 0 || CurrentMission?.id != hintedMission || !UIOrderManager.Instance.isTop(ViewName))
            return;
        if (Input.IsMouseDown)
        {
            eff_dianji.SetActive(false);
            hintTimer = HintSeconds;
            return;
        }

        hintTimer -= Time.Delta;
        if (hintTimer <= 0)
            eff_dianji.SetActive(true);
    }

    // Those beside it come into sight while the row moves.
    private void ShowOwnPower(object?[]? args) => Array.ForEach(missionItems, static item => item.UpdateCurPower());

    private void ShowTakenStars(object?[]? args) => missionItems.ElementAtOrDefault(selectedIndex)?.Refresh();
}

using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The row of missions for the planet in the centre, where the player chooses a mission and starts it, on one of three tracks.</summary>
public sealed class SelectMissionUI : Component
{
    private const string MissionsWindowName = "3DSceneUICamera (SelectMissionView)";
    private const float ButtonScaleSeconds = 0.3f;
    private const float HintDelaySeconds = 2;
    private const float StarPowerFlightSeconds = 1;
    private const int StarsPerMission = 3;

    // The missions for which the player gets a hint where to tap, as long as they are open and not won yet.
    private static readonly int[] HintedMissionIds = [1002, 1003];

    public SceneObject elementTemplate = null!;
    public Button ConfirmButton = null!;
    public Button LeftButton = null!;
    public Button RightButton = null!;
    public Button PlayButton = null!;
    public Button SweepButton = null!;

    /// <summary>The text that says how many more times the player can sweep the mission today.</summary>
    public Text RemainCountTip = null!;
    public SceneObject ButtonPart = null!;

    public HomeShip Ship = null!;

    /// <summary>The hint where to tap, for a player who hasn't touched the screen for a while.</summary>
    public SceneObject eff_dianji = null!;

    /// <summary>The toggle for the normal track; <see cref="tog_hard"/> and <see cref="tog_nightmare"/> are for the harder tracks.</summary>
    public Toggle tog_simple = null!;
    public Toggle tog_hard = null!;
    public Toggle tog_nightmare = null!;

    /// <summary>The texts that say how many stars the player has on this planet, one for each track.</summary>
    public Text[] StarCountTexts = [];

    /// <summary>The light that the screen has on a harder track.</summary>
    public Image img_mode = null!;

    /// <summary>The star that flies to the button of <see cref="StarCollectUI"/>; <see cref="StarPowerEnd"/> is the light when it arrives.</summary>
    public SceneObject StarPowerStart = null!;
    public SceneObject StarPowerEnd = null!;

    private CenterOnChild centerOnChild = null!;
    private Tween? buttonTween;
    private Vector3 starPowerOrigin;
    private RectTransform[] cellPool = [];
    private RectTransform[] cells = [];
    private MissionItem[] missionItems = [];
    private int[] missionIds = [];
    private Mission?[] missions = [];
    private MissionMode missionMode;
    private int selectedIndex;
    private int hintedMissionId;
    private float hintTimer = HintDelaySeconds;

    /// <summary>Whether the panel has shown missions since it was made.</summary>
    public static bool isFirstInit { get; private set; }

    /// <summary>Called when a mission has come to the centre, with its place and its row.</summary>
    public Action<int, Mission?>? OnCenterMoveFinishEvent { get; set; }

    /// <summary>The mission in the centre.</summary>
    public Mission? CurrentMission => missions.ElementAtOrDefault(selectedIndex);

    private static PlayDataManager PlayDataManager => PlayDataManager.Instance;

    /// <summary>Whether another window is loading, or WinUI shows what a sweep has brought; WinUI isn't on the window stack.</summary>
    private static bool IsOtherWindowOpen
        => FerroxEntry.GetModule<UIModule>().UIList.Values.Any(static window => window is WinUI or UIOrderBase { isInstance: false, CoversLowerWindows: true });

    private static bool AreTracksUnlocked => HomeControl.CheckJumpUI(UIEnum.SelectMissionMode, showMessage: false);

    private Toggle[] TrackToggles => [tog_simple, tog_hard, tog_nightmare];

    /// <param name="ids">The ids of the chapter's missions on the normal track.</param>
    /// <param name="position">The place of the mission that comes to the centre. If there is no such place, the first mission does.</param>
    public void RefreshMissionItem(int[] ids, int position, MissionMode mode)
    {
        centerOnChild.OnCenterMoveFinish = OnMissionCentred;
        centerOnChild.OnStartDragEvent = OnMissionDragStart;
        missionIds = ids;
        missionMode = mode;
        selectedIndex = position >= 0 && position < ids.Length ? position : 0;
        BuildItems(ids.Length);
        RefreshMode();
        centerOnChild.SetLayout(cells, selectedIndex);
    }

    public void SelectButtonType()
    {
        var confirm = ConfirmButton.GetComponent<KitButton>()!;
        if (CurrentMission is { } mission && PlayDataManager.GetMissionFinishState(mission.id) == MissionFinishState.IsLock)
            confirm.Lock(GetLockReason());
        else
            confirm.UnlockAndSetLook(ButtonLook.Go);
        ShowPrice();
        var canSweep = CurrentMission is { } won && PlayDataManager.GetMissionFinishState(won.id) >= MissionFinishState.Pass
            && PlayDataManager.GetStarCount(won) == StarsPerMission && HomeControl.CheckJumpUI(UIEnum.SweepTipUI, showMessage: false);
        ConfirmButton.SceneObject.SetActive(!canSweep);
        PlayButton.SceneObject.SetActive(canSweep);
        SweepButton.SceneObject.SetActive(canSweep);
        RemainCountTip.SceneObject.SetActive(canSweep);
        if (canSweep)
            RemainCountTip.Content = LangText.GetFormat("leftSweepCount", MissionSweep.CountSweepsLeft(CurrentMission!.id));
    }

    /// <summary>Hides the buttons while the row moves, or shows them again.</summary>
    public void PlayTween(bool hide)
    {
        buttonTween?.Kill();
        buttonTween = ButtonPart.Transform.TweenScale(hide ? 0 : 1, ButtonScaleSeconds);
    }

    /// <summary>Plays the effect of a flying star, to show that the player's stars now add more damage.</summary>
    public void PlayStarPower()
    {
        StarPowerEnd.SetActive(false);
        StarPowerStart.SetActive(true);
        StarPowerStart.Transform.TweenLocalPosition(Vector3.Zero, StarPowerFlightSeconds).From(starPowerOrigin).OnFinished(() =>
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
        LeftButton.AddClick(() => SelectAdjacentMission(next: false));
        RightButton.AddClick(() => SelectAdjacentMission(next: true));
        tog_simple.AddClick(() => ChangeMode(MissionMode.Normal));
        tog_hard.AddClick(() => ChangeMode(MissionMode.Hard));
        tog_nightmare.AddClick(() => ChangeMode(MissionMode.Nightmare));
        MsgDispatcher.AddEventListener(MyGlobalEventType.TotalRank_Change, OnPowerChanged);
        MsgDispatcher.AddEventListener(MyGlobalEventType.Reward_MissionGeted, OnStarRewardsClaimed);
        MsgDispatcher.AddEventListener(MyGlobalEventType.UserData_Change, OnItemsChanged);
    }

    protected override void OnEnabled()
        => hintedMissionId = Array.Find(HintedMissionIds, static id => PlayDataManager.GetMissionFinishState(id) == MissionFinishState.Unlock);

    protected override void OnFrame() => UpdateHint();

    protected override void OnDisabled()
    {
        StarPowerStart.SetActive(false);
        StarPowerEnd.SetActive(false);
    }

    protected override void OnDestroyed()
    {
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.TotalRank_Change, OnPowerChanged);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.Reward_MissionGeted, OnStarRewardsClaimed);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.UserData_Change, OnItemsChanged);
    }

    // Shows the furthest mission that the player has reached on this track, even if it is on another planet.
    private static void ChangeMode(MissionMode mode)
    {
        if (mode == MissionMode.Normal || HomeControl.CheckJumpUI(UIEnum.SelectMissionMode, showMessage: true))
            MsgDispatcher.SendMessage(MyGlobalEventType.OnChangeMission, PlayDataManager.GetLastMissionIDByMode(mode));
    }

    // Makes as many cards as the planet has missions. All cards are kept, and used again for the next planet.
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
        foreach (var (mode, toggle) in TrackToggles.Index())
        {
            toggle.IsOn = mode == (int)missionMode;
            toggle.SceneObject.SetActive(mode == 0 || AreTracksUnlocked);
            // If there is only one track, there is nothing to choose, and the track needs no name.
            var light = toggle.GetComponent<KitIndicator>()!;
            light.Words!.SceneObject.SetActive(AreTracksUnlocked);
            light.Picture.SceneObject.SetActive(AreTracksUnlocked);
            StarCountTexts[mode].Content = GetStarCountText((MissionMode)mode);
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

    private Mission?[] GetMissions(MissionMode mode)
        => Array.ConvertAll(missionIds, id => MissionDictionary.GetParam(PlayDataManager.GetMissionIdByMode(id, mode)));

    private string GetStarCountText(MissionMode mode)
        => $"{GetMissions(mode).Sum(static mission => mission is null ? 0 : PlayDataManager.GetStarCount(mission))}/{missionIds.Length * StarsPerMission}";

    private void SelectItems()
    {
        for (var i = 0; i < missionItems.Length; i++)
            missionItems[i].Select(i == selectedIndex);
    }

    private void SelectAdjacentMission(bool next)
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
        // The map may already be moving on to another mission.
        if (CurrentMission is not { } mission || mission != HomeDataCenter.CurMission || IsOtherWindowOpen)
            return;
        // A mission that was won more than once was chosen on purpose, so the map must not move on to the next one.
        if (PlayDataManager.GetMissionPassTime(mission.id) > 1)
            PlayDataManager.SetPlanetMissionID(PlayDataManager.GetPlanetChapter(mission.id), mission.id);
        // While the map still moves on to the next mission, a quick press must not start the last one again.
        else if (SpecialUIManager.Instance.SelectMissionView?.GoToNextMission() == true)
            return;
        if (PlayDataManager.GetMissionFinishState(mission.id) < MissionFinishState.Unlock)
            EasyFunction.ShowMessage(GetLockReason());
        else if (NewInfinityControl.I.ShouldOfferAutopilot(mission.Recpower))
            FerroxEntry.GetModule<UIModule>().Show<AutoBattleTipUI>(mission);
        else
            Ship.Depart(() => TryOpenPreparation(mission));
    }

    // Opens the window that prepares for the mission, unless the player has opened something else while the ship flew.
    private static void TryOpenPreparation(Mission mission)
    {
        if (UIOrderManager.Instance.IsTopCoveringWindow(MissionsWindowName) && !IsOtherWindowOpen)
            MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.MisiionPrepareUI, mission);
    }

    private void OnSweep()
    {
        if (CurrentMission is { } mission && !IsOtherWindowOpen)
            MissionSweep.TrySweep(mission);
        SelectButtonType();
    }

    // Shows the prices on the buttons, in red if the player has too little.
    private void ShowPrice()
    {
        var mission = CurrentMission?.id ?? 0;
        var price = EnergyControl.GetEnergyPrice(mission);
        ConfirmButton.GetComponent<KitButton>()!.SetPrice(price);
        PlayButton.GetComponent<KitButton>()!.SetPrice(price);
        SweepButton.GetComponent<KitButton>()!.SetPrice(MissionSweep.GetPrice(mission));
    }

    private void OnItemsChanged(object?[]? args) => ShowPrice();

    // Says what opens the mission: the same one on the easier track, or the one before. For a planet's first mission, the latter is on another planet.
    private string GetLockReason()
    {
        var isWonBelow = missionMode == MissionMode.Normal
            || PlayDataManager.GetMissionFinishState(PlayDataManager.GetMissionIdByMode(missionIds[selectedIndex], missionMode - 1)) >= MissionFinishState.Pass;
        if (!isWonBelow)
            return LangText.GetText("lastModeTip");
        if (selectedIndex == 0 && ChapterDictionary.GetParam(PlayDataManager.GetPlanetChapter(missionIds[0]) - 1) is { Missions: [.., var before] })
            return PlayDataManager.GetRequirementText(PlayDataManager.GetMissionIdByMode(before, missionMode));
        return LangText.GetText("lastLevelTip");
    }

    private void UpdateHint()
    {
        if (hintedMissionId == 0 || CurrentMission?.id != hintedMissionId || !UIOrderManager.Instance.isTop(MissionsWindowName))
            return;
        if (Input.IsMouseDown)
        {
            eff_dianji.SetActive(false);
            hintTimer = HintDelaySeconds;
            return;
        }

        hintTimer -= Time.Delta;
        if (hintTimer <= 0)
            eff_dianji.SetActive(true);
    }

    // Updates all missions, because those beside the centre come into sight while the row moves.
    private void OnPowerChanged(object?[]? args) => Array.ForEach(missionItems, static item => item.UpdateCurPower());

    // Updates all missions, because the player can also take the star rewards of missions beside the chosen one.
    private void OnStarRewardsClaimed(object?[]? args) => Array.ForEach(missionItems, static item => item.Refresh());
}

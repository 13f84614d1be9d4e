namespace Proj_pavik;

/// <summary>The planets and missions of the home screen. It stands on the window stack, and windows before it may put it to sleep.</summary>
public sealed class SelectMissionView : Component, IUIOrder
{
    private const int OwnWeight = 1;

    // Heavier windows leave the planets in sight.
    private const int HeaviestCover = 50;
    private const int ChoiceSound = 2039;
    private const float SilentSeconds = 2;
    private const float BelowPlanets = -800;

    private static readonly int[] Guides = [2, 5, 6, 7, 9, 11, 12, 13, 14, 15, 16, 17];

    public SelectPlanetUI SelectPlanetUI = null!;
    public SelectMissionUI SelectMissionUI = null!;
    public SceneObject planetCamera = null!;
    public SceneObject MissionCamera = null!;

    /// <summary>Stands in for both cameras.</summary>
    public SceneObject BGMaskImg = null!;

    private PlanetRotView planetRotView = null!;
    private SpecialUIState specialState = null!;
    private bool isInited;
    private bool isQuitting;

    private static PlayDataManager Progress => PlayDataManager.Instance;

    public int GetUIWeight() => OwnWeight;

    public int GetUINode() => (int)EUINode.UIWindow;

    public SpecialUIState? GetSpecialUIState() => specialState;

    public void OnSleep(int weight) => SetSceneVisible(weight > HeaviestCover, buttons: false);

    public void OnWakeup()
    {
        if (!GlobalConstData.CompairBattleStatus(BattleEnum.ReadyBattle))
        {
            ShowPrepared();
            SelectMissionUI.SelectButtonType();
            CheckGuide();
            TellPower();
        }

        SetSceneVisible(visible: true, buttons: true);
        // Offers wait until the player is here.
        PopUpManager.Instance.CheckPageShow();
    }

    public void CloseByWeight(int weight) => SetViewActive(false);

    /// <summary>Nothing: the view goes with its scene.</summary>
    public void CloseByForce() { }

    public void SetViewActive(bool active)
    {
        if (active)
        {
            TellPower();
            InitView();
            AddInToUIOrder();
        }
        else
        {
            UIOrderManager.Instance.Remove(this);
        }

        SetSceneVisible(active, active);
    }

    public void AddInToUIOrder() => UIOrderManager.Instance.AddIn(this);

    /// <param name="buttons">Whether the status panel shows its lists of buttons.</param>
    public void SetSceneVisible(bool visible, bool buttons)
    {
        planetCamera.SetActive(visible);
        MissionCamera.SetActive(visible);
        BGMaskImg.SetActive(!visible);
        SpecialUIManager.Instance.UserStateIns?.SwitchBtnList(buttons);
    }

    /// <summary>Whoever was away comes back to the same planet.</summary>
    public void InitView()
    {
        if (isInited)
        {
            SwitchToNew();
            return;
        }

        isInited = true;
        planetRotView = GetComponent<PlanetRotView>()!;
        SelectPlanetUI.OnCenterMoveFinishEvent = OnSelectPlanet;
        SelectMissionUI.OnCenterMoveFinishEvent = OnSelectMission;
        SelectPlanetUI.InitUI(Progress.GetLastPlanetID());
    }

    public void SwitchToNew() => SelectPlanetUI.SetLayout(HomeDataCenter.CurChapter?.id ?? Progress.GetLastPlanetID());

    /// <summary>Takes the player to the mission that his last battle has led to, and tells him of a new planet if he has won the way there.</summary>
    /// <returns>False if there is no such way, or if he looks at another mission.</returns>
    public bool MoveOn()
    {
        var chosen = Progress.GetPlanetMissionID(Progress.GetLastPlanetID());
        var hasWonWay = Progress.HasWayToNewPlanet && Progress.GetMissionPassTime(chosen) == 1;
        // Whoever looks at another mission by now is not taken away from it.
        if (Progress.GoOn() is not { } next || HomeDataCenter.CurMission?.id != chosen || HomeDataCenter.CurChapter is not { } from
            || ChapterDictionary.GetParam(PlayDataManager.GetPlanetChapter(next.id)) is not { } to)
            return false;
        // Whoever has turned to another page finds it when he comes back.
        (HomeDataCenter.CurChapter, HomeDataCenter.CurMission) = (to, next);
        if (to == from)
        {
            ShowMission(to, next.id);
            return true;
        }

        SelectPlanetUI.GlideTo(to.id);
        // The last battle may have been on a planet that was won long ago.
        if (hasWonWay && ChapterDictionary.GetParam(to.id - 1) is { } won)
            EasyFunction.ShowMessage(LangText.GetFormat("Missions_PlanetWon", LangText.GetText(won.chapterName), LangText.GetText(to.chapterName)), BelowPlanets);
        return true;
    }

    protected override void OnCreated() => specialState = new SpecialUIState(this, [UIShowState.ShowAll, UIShowState.Show2]);

    protected override void OnEnabled() => MsgDispatcher.AddEventListener(MyGlobalEventType.OnChangeMission, HandleChangeMission);

    protected override void OnDisabled() => MsgDispatcher.RemoveEventListener(MyGlobalEventType.OnChangeMission, HandleChangeMission);

    protected override void OnQuitting() => isQuitting = true;

    protected override void OnDestroyed()
    {
        if (!isQuitting)
            UIOrderManager.Instance.Remove(this);
    }

    // Nobody has to say that something counts from now on, such as what a mission has opened.
    private static void TellPower() => PlayerPropertiesManager.Instance.GetTotalRank();

    private static void CheckGuide() => Array.Exists(Guides, GuideControl.I.TryOpen);

    // Whoever comes back to a planet finds his mission, and on another one the furthest of the same track.
    private static int ChooseMission(Chapter chapter)
    {
        if (HomeDataCenter.CurMission is not { } last)
            return Progress.GetPlanetMissionID(chapter.id);
        return PlayDataManager.GetPlanetChapter(last.id) == chapter.id ? last.id : Progress.GetPlanetMissionID(chapter, PlayDataManager.GetMode(last.id));
    }

    private void OnSelectPlanet(Chapter chapter, Transform? planet)
    {
        planetRotView.InitPlanetMission(chapter, planet);
        HomeDataCenter.CurChapter = chapter;
        ShowMission(chapter, ChooseMission(chapter));
    }

    private void OnSelectMission(int index, Mission? mission)
    {
        planetRotView.OnSelectMission(index);
        HomeDataCenter.CurMission = mission;
        if (Time.SinceSceneLoaded > SilentSeconds)
            AutoSound.PlaySound(ChoiceSound);
        CheckGuide();
    }

    // Other windows lead to missions as well. Who comes back from one finds it here.
    private void ShowPrepared()
    {
        if (SelectMissionUI.CurrentMission is { } shown && HomeDataCenter.CurMission is { } prepared && shown != prepared)
            HandleChangeMission([prepared.id]);
    }

    private void HandleChangeMission(object?[]? args)
    {
        if (args is not [int mission, ..] || ChapterDictionary.GetParam(PlayDataManager.GetPlanetChapter(mission)) is not { } chapter)
            return;
        if (chapter != HomeDataCenter.CurChapter)
        {
            SelectPlanetUI.SetLayout(chapter.id);
            HomeDataCenter.CurChapter = chapter;
        }

        ShowMission(chapter, mission);
    }

    private void ShowMission(Chapter chapter, int mission)
    {
        var mode = PlayDataManager.GetMode(mission);
        SelectPlanetUI.ShowBeacons(mode);
        SelectMissionUI.RefreshMissionItem(chapter.Missions, PlayDataManager.GetPlace(mission), mode);
    }
}

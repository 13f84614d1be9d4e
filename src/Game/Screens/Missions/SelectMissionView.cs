namespace Proj_pavik;

/// <summary>The planets and missions on the home screen. This view stands on the window stack, so a window above it can hide it.</summary>
public sealed class SelectMissionView : Component, IUIOrder
{
    private const int WindowWeight = 1;

    // Windows with a greater weight leave the planets in sight.
    private const int MaxCoveringWindowWeight = 50;
    private const int SelectionSoundId = 2039;
    private const float SilentStartSeconds = 2;
    private const float MessageOffsetY = -800;

    private static readonly int[] GuideIds = [2, 5, 6, 7, 9, 11, 12, 13, 14, 15, 16, 17];

    public SelectPlanetUI SelectPlanetUI = null!;
    public SelectMissionUI SelectMissionUI = null!;
    public SceneObject planetCamera = null!;
    public SceneObject MissionCamera = null!;

    /// <summary>The dark surface that takes the place of the planets and missions while their cameras are off.</summary>
    public SceneObject BGMaskImg = null!;

    private PlanetRotView planetRotView = null!;
    private SpecialUIState specialState = null!;
    private bool isInited;
    private bool isQuitting;

    private static PlayDataManager PlayDataManager => PlayDataManager.Instance;

    public int GetUIWeight() => WindowWeight;

    public int GetUINode() => (int)EUINode.UIWindow;

    public SpecialUIState? GetSpecialUIState() => specialState;

    public void OnSleep(int weight) => SetSceneVisible(weight > MaxCoveringWindowWeight, buttons: false);

    public void OnWakeup()
    {
        if (!GlobalConstData.CompairBattleStatus(BattleEnum.ReadyBattle))
        {
            ShowPreparedMission();
            SelectMissionUI.SelectButtonType();
            CheckGuide();
            ShowPowerChangeIfAny();
        }

        SetSceneVisible(visible: true, buttons: true);
        // Some offers wait until the player is back at the planets, and can open now.
        PopUpManager.Instance.CheckPageShow();
    }

    public void CloseByWeight(int weight) => SetViewActive(false);

    /// <summary>Does nothing, because the view is destroyed with its scene.</summary>
    public void CloseByForce() { }

    public void SetViewActive(bool active)
    {
        if (active)
        {
            ShowPowerChangeIfAny();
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

    /// <summary>Shows the planet on which the player was last.</summary>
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
        SelectPlanetUI.InitUI(PlayDataManager.GetLastPlanetID());
    }

    public void SwitchToNew() => SelectPlanetUI.SetLayout(HomeDataCenter.CurChapter?.id ?? PlayDataManager.GetLastPlanetID());

    /// <summary>Takes the player to the mission that the last battle leads to, and announces a new planet if the player has just won the way there.</summary>
    /// <returns>False if the last battle has led to no other mission, or if the player now looks at another one.</returns>
    public bool GoToNextMission()
    {
        var chosen = PlayDataManager.GetPlanetMissionID(PlayDataManager.GetLastPlanetID());
        var hasWonWay = PlayDataManager.IsNextMissionOnNewPlanet && PlayDataManager.GetMissionPassTime(chosen) == 1;
        if (PlayDataManager.MoveToNextMission() is not { } next)
            return false;
        // If the player looks at another mission by now, it stays in sight.
        if (HomeDataCenter.CurMission?.id != chosen || HomeDataCenter.CurChapter is not { } from)
            return false;
        if (ChapterDictionary.GetParam(PlayDataManager.GetPlanetChapter(next.id)) is not { } to)
            return false;
        // The next mission is stored, so that a player who is on another page finds it when coming back.
        HomeDataCenter.CurChapter = to;
        HomeDataCenter.CurMission = next;
        if (to == from)
        {
            ShowMission(to, next.id);
            return true;
        }

        SelectPlanetUI.ScrollToChapter(to.id);
        // The message names the planet before the new one, because the last battle may have been on a planet that was won long ago.
        if (hasWonWay && ChapterDictionary.GetParam(to.id - 1) is { } won)
            EasyFunction.ShowMessage(
                LangText.GetFormat("Missions_PlanetWon", LangText.GetText(won.chapterName), LangText.GetText(to.chapterName)), MessageOffsetY);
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

    // Some changes of the power aren't reported, for example when a mission has opened something, so the game looks for them here.
    private static void ShowPowerChangeIfAny() => PlayerPropertiesManager.Instance.ShowPowerChangeIfAny();

    private static void CheckGuide() => Array.Exists(GuideIds, GuideControl.I.TryOpen);

    // Returns the mission that was chosen last if it is on this planet, otherwise the furthest one that the player has reached here on the same track.
    private static int GetSelectedMissionId(Chapter chapter)
    {
        if (HomeDataCenter.CurMission is not { } last)
            return PlayDataManager.GetPlanetMissionID(chapter.id);
        return PlayDataManager.GetPlanetChapter(last.id) == chapter.id
            ? last.id
            : PlayDataManager.GetPlanetMissionID(chapter, PlayDataManager.GetMissionMode(last.id));
    }

    private void OnSelectPlanet(Chapter chapter, Transform? planet)
    {
        planetRotView.InitPlanetMission(chapter, planet);
        HomeDataCenter.CurChapter = chapter;
        ShowMission(chapter, GetSelectedMissionId(chapter));
    }

    private void OnSelectMission(int index, Mission? mission)
    {
        planetRotView.OnSelectMission(index);
        HomeDataCenter.CurMission = mission;
        if (Time.SecondsSinceSceneLoad > SilentStartSeconds)
            AutoSound.PlaySound(SelectionSoundId);
        CheckGuide();
    }

    // Other windows may have led to another mission, which is now shown here as well.
    private void ShowPreparedMission()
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
        var mode = PlayDataManager.GetMissionMode(mission);
        SelectPlanetUI.ShowBeacons(mode);
        SelectMissionUI.RefreshMissionItem(chapter.Missions, PlayDataManager.GetIndexInChapter(mission), mode);
    }
}

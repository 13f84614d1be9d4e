using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>The window of the race: five lanes with their ships, the prizes for the first places, and a button that leads to the next mission.</summary>
public sealed class RaceShipUI : UIOrderBase
{
    private const int PointsPerNewMission = 10;
    private const float RewardDelaySeconds = 1;

    // The lane of each racer. The player is the first racer, and flies in the middle.
    private static readonly int[] LaneIndices = [2, 0, 1, 3, 4];
    private static readonly int[] RewardedRanks = [1, 2, 3];

    private RaceShip_Item_Pro[] lanes = [];
    private Routine? rewardRoutine;

    public RaceShipUI() => Weight = 20;

    private static RaceShipControl RaceShipControl => RaceShipControl.I;

    private static PlayDataManager PlayDataManager => PlayDataManager.Instance;

    private static bool HasNewMission => PlayDataManager.GetMissionFinishState(PlayDataManager.GetNextMissionID()) < MissionFinishState.Pass;

    // The mission that the button leads to.
    // If all missions are won, this is one on the normal track: won missions bring the same points on every track, and cost least there.
    private static Mission? NextMission
        => MissionDictionary.GetParam(HasNewMission ? PlayDataManager.GetNextMissionID() : PlayDataManager.GetLastMissionIDByMode(MissionMode.Normal));

    // While the player looks at the prize, this window goes on showing the race that has ended.
    private static bool IsPrizeShown => UIModule.GetUI<ShipRaceSettleUI>() is not null;

    public override void Refresh()
    {
        if (IsPrizeShown || RaceShipControl.GetShipRaceDataByTime() is not { } race)
            return;
        var racers = RaceShipControl.GetBotInfo();
        Get<Text>("TitleText").Content = LangText.GetFormat("Race_Title", RaceShipControl.GetPlayTime());
        var isWaiting = RaceShipControl.GetState() == ShipRaceState.WaitOpen;
        var next = isWaiting || !HasNewMission ? null : FindNextToOvertake(racers);
        Get<Text>("TipText").Content = next is null
            ? LangText.GetFormat("RaceShipRuleTip", RaceShipControl.GetPlayTime())
            : LangText.GetFormat("Race_Pass", next.name);
        Get<Text>("TipText2").Content = LangText.GetFormat("RaceShipRuleTip2", RaceShipControl.GetPlayTime());
        foreach (var place in RewardedRanks)
            if (race.GetReward(place) is [var item, var count, ..])
                Get<RaceShip_Item_mingci>($"mc_{place}").SetItem(item, count, RaceShipControl.lastRank >= place);
        Get("MiddlePart1").SetActive(isWaiting);
        Get("MiddlePart2").SetActive(!isWaiting);
        if (!isWaiting)
            UpdateRace(racers);
    }

    protected override void InitializeComponent() => lanes = Array.ConvertAll(LaneIndices, lane => Get<RaceShip_Item_Pro>($"RaceShipItem{lane}"));

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("BtnBack").AddClick(CloseSelf);
        Get<Button>("BtnChallenge").AddClick(OnGoChallengeClick);
        Get<Button>("BtnRules").AddClick(static () => UIModule.Show<UniversalRuleUI>(RuleParagraphsView.GetParagraphs("Race_Rules")));
        if (NextMission is { } mission)
            Get<KitButton>("BtnChallenge").SetText(PlayDataManager.FormatMissionNumberWithTrack(mission.id));
    }

    /// <summary>Returns the foremost racer whom the player can overtake with a single new mission, or null if there is none.</summary>
    private static BotInfo_SR? FindNextToOvertake(BotInfo_SR[] racers)
        => racers.Where(racer => racer.Rank == 0 && racer.point >= racers[0].point && racer.point < racers[0].point + PointsPerNewMission && racer != racers[0])
            .MaxBy(static racer => racer.point);

    private void UpdateRace(BotInfo_SR[] racers)
    {
        foreach (var (i, racer) in racers.Index())
            lanes[i].UpdateInfo(racer, i);
        if (racers[0].Rank > 0 && rewardRoutine is null or { IsDone: true })
            rewardRoutine = Run(ClaimReward());
    }

    private IEnumerator ClaimReward()
    {
        SetButtonsVisible(false);
        yield return Wait.Seconds(RewardDelaySeconds);
        RaceShipControl.GetReward(RaceShipControl.GetBotInfo()[0].Rank);
        yield return Wait.Until(static () => !IsPrizeShown);
        SetButtonsVisible(true);
        Refresh();
    }

    private void SetButtonsVisible(bool areShown)
    {
        Get("BtnBack").SetActive(areShown);
        Get("BtnChallenge").SetActive(areShown);
        Get("BtnRules").SetActive(areShown);
    }

    private void OnGoChallengeClick()
    {
        var mission = NextMission;
        CloseSelf();
        if (mission is null)
            return;
        MsgDispatcher.SendMessage(MyGlobalEventType.OnChangeMission, mission.id);
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.MisiionPrepareUI, mission);
    }
}

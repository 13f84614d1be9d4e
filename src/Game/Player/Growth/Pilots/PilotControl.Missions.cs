namespace Proj_pavik;

/// <content>Goals for collecting and improving pilots. The goals of a chain follow one another, and each gives its reward once.</content>
public sealed partial class PilotControl
{
    private const string MissionState = "PCR_";
    private const int Reached = 1;
    private const int Claimed = 2;

    /// <summary>The goals of each chain, in the order of the table.</summary>
    public OrderedDictionary<int, List<PilotCollectReward>> CollectRewards { get; } = [];

    /// <summary>The state of a goal: 0 if the player hasn't reached it yet, 1 if its reward can be taken, 2 if the reward is taken.</summary>
    public int GetMissionState(int missionId) => PlayDataControl.I.GetData(MissionState + missionId);

    public int GetMissionProgress(int missionId)
        => PilotCollectRewardDictionary.Contain(missionId) ? GetProgress(PilotCollectRewardDictionary.GetParam(missionId)!) : 0;

    /// <summary>Marks all goals that are reached, even those that come later in their chain.</summary>
    public void CheckMissions()
    {
        foreach (var mission in PilotCollectRewardDictionary.GetParamList())
            if (GetMissionState(mission.id) < Reached && GetProgress(mission) >= mission.Num)
                SetMissionState(mission.id, Reached);
        RedDotCtr.I.NotifyAll(RedDotType.PilotReward);
    }

    /// <summary>The present goal of a chain; the last one if all rewards are taken.</summary>
    public PilotCollectReward? GetCurCollect(int chain)
        => CollectRewards.TryGetValue(chain, out var missions) ? missions.Find(mission => GetMissionState(mission.id) != Claimed) ?? missions[^1] : null;

    /// <summary>Gives the reward of a goal that is reached.</summary>
    public void ClaimMission(int missionId)
    {
        if (GetMissionState(missionId) != Reached || PilotCollectRewardDictionary.GetParam(missionId) is not { } mission)
            return;
        SetMissionState(missionId, Claimed);
        TempDataManager.Instance.Give(mission.Rewards, ItemWayInfo.Default);
        MsgDispatcher.SendMessage(MyGlobalEventType.Pilot_MissionRefresh);
        RedDotCtr.I.NotifyAll(RedDotType.PilotReward);
    }

    /// <summary>Whether there is a goal whose reward can be taken.</summary>
    public bool CheckMissionRedDot() => CountFinishedMissions() > 0;

    /// <summary>How many goals have a reward that can be taken.</summary>
    public int CountFinishedMissions() => CollectRewards.Keys.Count(chain => GetMissionState(GetCurCollect(chain)!.id) == Reached);

    private static int GetProgress(PilotCollectReward mission) => PlayDataControl.I.GetData(mission.Type);

    private static void SetMissionState(int missionId, int state) => PlayDataControl.I.SetData(MissionState + missionId, state);
}

namespace Proj_pavik;

/// <content>Goals for collecting and improving pilots. The goals of a chain follow one another, and each gives its reward once.</content>
public sealed partial class PilotControl
{
    public const int InProgressMissionState = 0;
    public const int ReachedMissionState = 1;
    public const int ClaimedMissionState = 2;

    private const string MissionStateKeyPrefix = "PCR_";

    /// <summary>The goals of each chain, in the order of the table.</summary>
    public OrderedDictionary<int, List<PilotCollectReward>> CollectRewards { get; } = [];

    /// <summary>The state of a goal: <see cref="InProgressMissionState"/>, <see cref="ReachedMissionState"/> or <see cref="ClaimedMissionState"/>.</summary>
    public int GetMissionState(int missionId) => PlayDataControl.I.GetData(MissionStateKeyPrefix + missionId);

    public int GetMissionProgress(int missionId)
        => PilotCollectRewardDictionary.Contain(missionId) ? GetProgress(PilotCollectRewardDictionary.GetParam(missionId)!) : 0;

    /// <summary>Marks all goals that are reached, even those that come later in their chain.</summary>
    public void CheckMissions()
    {
        foreach (var mission in PilotCollectRewardDictionary.GetParamList())
            if (GetMissionState(mission.id) < ReachedMissionState && GetProgress(mission) >= mission.Num)
                SetMissionState(mission.id, ReachedMissionState);
        RedDotCtr.I.NotifyAll(RedDotType.PilotReward);
    }

    /// <summary>The present goal of a chain; the last one if all rewards are taken.</summary>
    public PilotCollectReward? GetCurCollect(int chain)
        => CollectRewards.TryGetValue(chain, out var missions)
            ? missions.Find(mission => GetMissionState(mission.id) != ClaimedMissionState) ?? missions[^1]
            : null;

    /// <summary>Gives the reward of a goal that is reached.</summary>
    public void ClaimMission(int missionId)
    {
        if (GetMissionState(missionId) != ReachedMissionState || PilotCollectRewardDictionary.GetParam(missionId) is not { } mission)
            return;
        SetMissionState(missionId, ClaimedMissionState);
        TempDataManager.Instance.ShowAndGive(mission.Rewards, ItemWayInfo.Default);
        MsgDispatcher.SendMessage(MyGlobalEventType.Pilot_MissionRefresh);
        RedDotCtr.I.NotifyAll(RedDotType.PilotReward);
    }

    /// <summary>Whether there is a goal whose reward can be taken.</summary>
    public bool CheckMissionRedDot() => CountClaimableMissions() > 0;

    /// <summary>How many goals have a reward that can be taken.</summary>
    public int CountClaimableMissions() => CollectRewards.Keys.Count(chain => GetMissionState(GetCurCollect(chain)!.id) == ReachedMissionState);

    private static int GetProgress(PilotCollectReward mission) => PlayDataControl.I.GetData(mission.Type);

    private static void SetMissionState(int missionId, int state) => PlayDataControl.I.SetData(MissionStateKeyPrefix + missionId, state);
}

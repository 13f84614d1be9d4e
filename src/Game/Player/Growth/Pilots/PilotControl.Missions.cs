namespace Proj_pavik;

/// <content>Goals on the way to a full crew. Those of a chain follow one another, and each pays once.</content>
public sealed partial class PilotControl
{
    private const string MissionState = "PCR_";
    private const int Reached = 1;
    private const int Claimed = 2;

    /// <summary>The goals by chain, in the order of the table.</summary>
    public OrderedDictionary<int, List<PilotCollectReward>> CollectRewards { get; } = [];

    /// <summary>0 for a goal that is still ahead, 1 for one that has been reached, 2 for one that has paid.</summary>
    public int GetMissionState(int missionId) => PlayDataControl.I.GetData(MissionState + missionId);

    public int GetMissionProgress(int missionId)
        => PilotCollectRewardDictionary.Contain(missionId) ? GetProgress(PilotCollectRewardDictionary.GetParam(missionId)!) : 0;

    /// <summary>Notes which goals have been reached, also those whose turn has not come.</summary>
    public void CheckMissions()
    {
        foreach (var mission in PilotCollectRewardDictionary.GetParamList())
            if (GetMissionState(mission.id) < Reached && GetProgress(mission) >= mission.Num)
                SetMissionState(mission.id, Reached);
        RedDotCtr.I.NotifyAll(RedDotType.PilotReward);
    }

    /// <summary>The goal whose turn it is; the last one when all have paid.</summary>
    public PilotCollectReward? GetCurCollect(int chain)
        => CollectRewards.TryGetValue(chain, out var missions) ? missions.Find(mission => GetMissionState(mission.id) != Claimed) ?? missions[^1] : null;

    /// <summary>Pays for a goal that has been reached.</summary>
    public void ClaimMission(int missionId)
    {
        if (GetMissionState(missionId) != Reached || PilotCollectRewardDictionary.GetParam(missionId) is not { } mission)
            return;
        SetMissionState(missionId, Claimed);
        TempDataManager.Instance.Give(mission.Rewards, ItemWayInfo.Default);
        MsgDispatcher.SendMessage(MyGlobalEventType.Pilot_MissionRefresh);
        RedDotCtr.I.NotifyAll(RedDotType.PilotReward);
    }

    /// <summary>Whether a goal waits to pay.</summary>
    public bool CheckMissionRedDot() => CountFinishedMissions() > 0;

    /// <summary>How many goals wait to pay.</summary>
    public int CountFinishedMissions() => CollectRewards.Keys.Count(chain => GetMissionState(GetCurCollect(chain)!.id) == Reached);

    private static int GetProgress(PilotCollectReward mission) => PlayDataControl.I.GetData(mission.Type);

    private static void SetMissionState(int missionId, int state) => PlayDataControl.I.SetData(MissionState + missionId, state);
}

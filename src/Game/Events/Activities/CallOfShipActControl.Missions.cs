using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <content>Missions of the day, and goals for ships that this event shares with the one for stars.</content>
public sealed partial class CallOfShipActControl
{
    public const string COSDailyMissionState = "COSDailyMissionState_";
    public const string ShipUpstarMissionState = "ShipUpstarMissionState";
    public const string ResetDailyMissionCount_1 = "ResetDailyMissionCount_1";

    /// <summary>Whether the day's missions still pay.</summary>
    public bool CheckDailMissionMission() => GetDailyMissionLastTime() > 0;

    /// <summary>The seconds until the event's missions end.</summary>
    public int GetDailyMissionLastTime() => SecondsUntil(ActivityInfo_Call?.ActivityEndTime);

    public int GetDailyMissinState(int missionId) => Progress.GetData(COSDailyMissionState + missionId);

    public void SetDailyMissionState(int missionId, int state) => Progress.SetData(COSDailyMissionState + missionId, state);

    /// <summary>Marks those that are done.</summary>
    public void FinishDailyMissions(IEnumerable<int> missionIds)
    {
        foreach (var id in missionIds)
            if (GetDailyMissinState(id) == ShipGoals.Open && CallOfShipMissionDictionary.GetParam(id) is { } mission && DailyDataControl.I.GetDailyQuestCount(mission.Type) >= mission.DailyCount)
                SetDailyMissionState(id, ShipGoals.Reached);
    }

    /// <summary>Whether a mission of the day is done and not claimed.</summary>
    public bool CheckDailyMissionFinish()
    {
        if (ActivityInfo_Call is { } activity && CheckDailMissionMission())
            FinishDailyMissions(activity.DailyIds);
        return CheckDailyMission();
    }

    /// <summary>As <see cref="CheckDailyMissionFinish"/>, by what is known.</summary>
    public bool CheckDailyMission() => CountDailyMissions() > 0;

    /// <summary>How many missions of the day are known to be done, and were not claimed.</summary>
    public int CountDailyMissions()
        => ActivityInfo_Call is { } activity && CheckDailMissionMission() ? activity.DailyIds.Count(id => GetDailyMissinState(id) == ShipGoals.Reached) : 0;

    /// <summary>Leads to what a mission asks for, or gives what it pays.</summary>
    public void ClaimDailyMissionRewardsById(int missionId)
    {
        if (CallOfShipMissionDictionary.GetParam(missionId) is not { } mission)
            return;
        switch (GetDailyMissinState(missionId))
        {
            case ShipGoals.Open:
                DailyMissionJump(mission.jumpId);
                break;
            case ShipGoals.Reached:
                SetDailyMissionState(missionId, ShipGoals.Claimed);
                RedDotCtr.I.NotifyAll([RedDotType.CosDailyMission, RedDotType.Event]);
                TempDataManager.Instance.Give(mission.Rewards, ItemWayInfo.Default);
                break;
        }
    }

    /// <inheritdoc cref="ShipGoals.Sort"/>
    public List<int> SortMissionList(List<int> missionIds) => ShipGoals.Sort(missionIds, GetDailyMissinState);

    public int GetMissionState(int missionId) => Progress.GetData(ShipUpstarMissionState + missionId);

    public void SetMissionState(int missionId, int state) => Progress.SetData(ShipUpstarMissionState + missionId, state);

    /// <inheritdoc cref="ShipGoals.Check"/>
    public bool CheckMissionFinish(UpstarActMission mission) => ShipGoals.Check(mission, ShipUpstarMissionState + mission.id);

    /// <summary>Finds out which goals are reached.</summary>
    public void InitMissionState(IEnumerable<int> missionIds)
    {
        foreach (var id in missionIds)
            ShipGoals.Renew(UpstarActMissionDictionary.GetParam(id), ShipUpstarMissionState + id);
    }

    /// <summary>Gives what the goal pays, if it is reached and was not claimed.</summary>
    public bool TryClaimMissionRewards(UpstarActMission mission) => ShipGoals.TryClaim(mission, ShipUpstarMissionState + mission.id);

    public List<UserItemData> GetMissionRewardsList(int missionId) => TempDataManager.SplitRewards(UpstarActMissionDictionary.GetParam(missionId)?.Rewards ?? []);

    /// <summary>Whether a goal of these rows of <see cref="ShipUpstarAct"/> can be claimed.</summary>
    public bool CheckShipUpstarMissionFinish(List<int> ids)
    {
        foreach (var id in ids)
            InitMissionState(ShipUpstarActDictionary.GetParam(id)?.MissionIds ?? []);
        return CheckShipUpstarRedDot(ids);
    }

    /// <summary>As <see cref="CheckShipUpstarMissionFinish"/>, by what is known.</summary>
    public bool CheckShipUpstarRedDot(List<int> ids) => CountShipGoals(ids) > 0;

    public int CountShipGoals(List<int> ids)
        => ids.Sum(id => (ShipUpstarActDictionary.GetParam(id)?.MissionIds ?? []).Count(mission => GetMissionState(mission) == ShipGoals.Reached));

    /// <inheritdoc cref="ShipGoals.Sort"/>
    public List<int> SortShipUpstarMissionList(IEnumerable<int> missionIds) => ShipGoals.Sort([.. missionIds], GetMissionState);

    /// <summary>Leads to where the goal is reached.</summary>
    /// <param name="shipIndex">The ship's place in the window.</param>
    public void MissionJump(UpstarActMission mission, int shipIndex)
        => ShipGoals.GoTo(mission, mission.JumpID.FirstOrDefault(), ActivityInfo_Call, 0, shipIndex);

    /// <param name="jumpId">The row of <see cref="JumpUICheck"/>.</param>
    public void DailyMissionJump(int jumpId) => MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, (UIEnum)(jumpId - 1));

    public void ResetActiveMissionState(ActivityInfo_Piece activity) => activity.MissionIds.ForEach(id => SetMissionState(id, ShipGoals.Open));

    /// <summary>Opens the goals for ships, which last as long as this event.</summary>
    public void ShowUpgraderUI(List<int> ids, int index) => FerroxEntry.GetModule<UIModule>().Show<ShipUpstarActUI>(ids, index, ActivityInfo_Call);
}

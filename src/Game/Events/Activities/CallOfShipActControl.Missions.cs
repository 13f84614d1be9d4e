using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <content>The event's daily missions, and its goals for ships, which it shares with the event of <see cref="ActivityInfo_ShipUpStar"/>.</content>
public sealed partial class CallOfShipActControl
{
    public const string COSDailyMissionState = "COSDailyMissionState_";
    public const string ShipUpstarMissionState = "ShipUpstarMissionState";
    public const string ResetDailyMissionCount_1 = "ResetDailyMissionCount_1";

    /// <summary>
    /// Starts to count for the daily missions, once for each player.
    /// Otherwise, with a save from before this event, everything that the player has ever done would count for today.
    /// </summary>
    public static void StartDailyMissionCounters()
    {
        if (PlayDataControl.GetData(ResetDailyMissionCount_1) != 0)
            return;
        PlayDataControl.SetData(ResetDailyMissionCount_1, 1);
        foreach (var mission in CallOfShipMissionDictionary.GetParamList())
            DailyDataManager.Instance.StartQuestCounter(mission.Type);
        PlayDataControl.SetData(nameof(PlayEvent.D_ActivityLevelData), DailyDataControl.I.GetData(StrConst.ActivityLevelData));
    }

    /// <summary>Whether the rewards of daily missions can still be earned.</summary>
    public bool CheckDailMissionMission() => GetDailyMissionLastTime() > 0;

    /// <summary>The seconds until the event's missions end.</summary>
    public int GetDailyMissionLastTime() => SecondsUntil(ActivityInfo_Call?.ActivityEndTime);

    public int GetDailyMissinState(int missionId) => PlayDataControl.GetData(COSDailyMissionState + missionId);

    public void SetDailyMissionState(int missionId, int state) => PlayDataControl.SetData(COSDailyMissionState + missionId, state);

    /// <summary>Marks missions as completed if the player has reached their goals.</summary>
    public void FinishDailyMissions(IEnumerable<int> missionIds)
    {
        foreach (var id in missionIds)
        {
            if (GetDailyMissinState(id) != ShipGoals.UnreachedState || CallOfShipMissionDictionary.GetParam(id) is not { } mission)
                continue;
            if (DailyDataControl.I.GetDailyQuestCount(mission.Type) >= mission.DailyCount)
                SetDailyMissionState(id, ShipGoals.ReachedState);
        }
    }

    /// <summary>Whether a daily mission is completed and its reward isn't taken.</summary>
    public bool CheckDailyMissionFinish()
    {
        if (ActivityInfo_Call is { } activity && CheckDailMissionMission())
            FinishDailyMissions(activity.DailyIds);
        return CheckDailyMission();
    }

    /// <summary>Returns whether a daily mission is already marked as completed and has a reward to take.</summary>
    public bool CheckDailyMission() => CountClaimableDailyMissions() > 0;

    /// <summary>How many daily missions are marked as completed and have a reward to take.</summary>
    public int CountClaimableDailyMissions()
    {
        if (ActivityInfo_Call is not { } activity || !CheckDailMissionMission())
            return 0;
        return activity.DailyIds.Count(id => GetDailyMissinState(id) == ShipGoals.ReachedState);
    }

    /// <summary>Gives the reward of a mission if it is completed. Otherwise, leads the player to where it can be completed.</summary>
    public void ClaimDailyMissionRewardsById(int missionId)
    {
        if (CallOfShipMissionDictionary.GetParam(missionId) is not { } mission)
            return;
        switch (GetDailyMissinState(missionId))
        {
            case ShipGoals.UnreachedState:
                DailyMissionJump(mission.jumpId);
                break;
            case ShipGoals.ReachedState:
                SetDailyMissionState(missionId, ShipGoals.ClaimedState);
                RedDotCtr.I.NotifyAll([RedDotType.CosDailyMission, RedDotType.Event]);
                TempDataManager.Instance.ShowAndGive(mission.Rewards, ItemWayInfo.Default);
                break;
        }
    }

    /// <inheritdoc cref="ShipGoals.SortByState"/>
    public List<int> SortMissionList(List<int> missionIds) => ShipGoals.SortByState(missionIds, GetDailyMissinState);

    public int GetMissionState(int missionId) => PlayDataControl.GetData(ShipUpstarMissionState + missionId);

    public void SetMissionState(int missionId, int state) => PlayDataControl.SetData(ShipUpstarMissionState + missionId, state);

    /// <inheritdoc cref="ShipGoals.CheckAndMarkReached"/>
    public bool CheckMissionFinish(UpstarActMission mission) => ShipGoals.CheckAndMarkReached(mission, ShipUpstarMissionState + mission.id);

    /// <summary>Updates the saved states of the goals, because the ships may have reached some of them.</summary>
    public void InitMissionState(IEnumerable<int> missionIds)
    {
        foreach (var id in missionIds)
            ShipGoals.UpdateState(UpstarActMissionDictionary.GetParam(id), ShipUpstarMissionState + id);
    }

    /// <summary>Gives the reward of a goal, if the goal is reached and the reward isn't taken yet.</summary>
    public bool TryClaimMissionRewards(UpstarActMission mission) => ShipGoals.TryClaim(mission, ShipUpstarMissionState + mission.id);

    public List<UserItemData> GetMissionRewardsList(int missionId)
        => TempDataManager.SplitRewards(UpstarActMissionDictionary.GetParam(missionId)?.Rewards ?? []);

    /// <summary>Returns whether the reward of a goal can be taken. The ids are those of rows of <see cref="ShipUpstarAct"/>, which name the goals.</summary>
    public bool CheckShipUpstarMissionFinish(List<int> ids)
    {
        foreach (var id in ids)
            InitMissionState(ShipUpstarActDictionary.GetParam(id)?.MissionIds ?? []);
        return CheckShipUpstarRedDot(ids);
    }

    /// <summary>Like <see cref="CheckShipUpstarMissionFinish"/>, but only by the saved states of the goals.</summary>
    public bool CheckShipUpstarRedDot(List<int> ids) => CountClaimableShipGoals(ids) > 0;

    public int CountClaimableShipGoals(List<int> ids)
        => ids.Sum(id => (ShipUpstarActDictionary.GetParam(id)?.MissionIds ?? []).Count(mission => GetMissionState(mission) == ShipGoals.ReachedState));

    /// <inheritdoc cref="ShipGoals.SortByState"/>
    public List<int> SortShipUpstarMissionList(IEnumerable<int> missionIds) => ShipGoals.SortByState([.. missionIds], GetMissionState);

    /// <summary>Leads the player to the screen where the goal can be reached.</summary>
    /// <param name="shipIndex">The ship's place in the window.</param>
    public void MissionJump(UpstarActMission mission, int shipIndex)
        => ShipGoals.OpenGoalScreen(mission, mission.JumpID.FirstOrDefault(), ActivityInfo_Call, 0, shipIndex);

    /// <param name="jumpId">The row of <see cref="JumpUICheck"/>.</param>
    public void DailyMissionJump(int jumpId) => MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, (UIEnum)(jumpId - 1));

    public void ResetActiveMissionState(ActivityInfo_Piece activity) => activity.MissionIds.ForEach(id => SetMissionState(id, ShipGoals.UnreachedState));

    /// <summary>Opens the window with the goals for ships. These goals last as long as the event in which ships can be drawn.</summary>
    public void ShowUpgraderUI(List<int> ids, int index) => FerroxEntry.GetModule<UIModule>().Show<ShipUpstarActUI>(ids, index, ActivityInfo_Call);
}

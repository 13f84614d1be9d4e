namespace Proj_pavik;

public sealed partial class PassCheckControl
{
    /// <summary>The season's missions by their ids.</summary>
    public OrderedDictionary<int, MedalMission> missionDic { get; } = [];

    /// <summary>The player's progress in the mission since the first day of the season.</summary>
    public int GetCurMissionProgress(MedalMission mission)
        => PlayDataControl.I.GetData(mission.key) - SetDataManager.GetData(GetMissionKey(StrConst.MedalMissionInitProgress_, mission.id));

    public bool IsMissionGeted(int id) => SetDataManager.GetData(GetMissionKey(StrConst.MedalMissionState_, id)) == 1;

    /// <summary>Whether the player can take the reward of the mission.</summary>
    public bool CanClaimMissionReward(MedalMission mission) => !IsMissionGeted(mission.id) && IsMissionFinished(mission);

    /// <summary>
    /// Returns the missions for the window's list: the nearest to completion first, and those whose reward is taken last.
    /// A mission that continues another one isn't listed until the other one is completed.
    /// </summary>
    public List<int> GetMissionLst() =>
    [
        .. from mission in missionDic.Values
           where mission.nextid == 0 || (missionDic.TryGetValue(mission.nextid, out var before) && IsMissionFinished(before))
           let isTaken = IsMissionGeted(mission.id)
           orderby isTaken, isTaken ? 0 : (float)GetCurMissionProgress(mission) / mission.progress descending
           select mission.id,
    ];

    /// <summary>Gives the rewards of all completed missions, if the player has unlocked the pass.</summary>
    public void CheckMissionObtain()
    {
        var finished = GetClaimableMissions();
        foreach (var mission in finished)
            SetMissionStateSuccess(mission.id, mission.reward);
        if (finished.Length > 0)
            EasyFunction.ShowMessage(LangText.GetText("GetMedalMission"));
    }

    /// <summary>Gives the reward of a mission, and shows a message.</summary>
    public void SetMissionStateSuccess(int id, List<UserItemData> reward)
    {
        EasyFunction.ShowMessage(LangText.GetFormat("getMissionExp", reward[0].Num));
        SetMissionStateSuccess(id, [reward[0].ID, reward[0].Num]);
    }

    /// <summary>Gives the reward of a mission, if it isn't taken yet.</summary>
    /// <param name="reward">The id of the item, and its count.</param>
    public void SetMissionStateSuccess(int id, int[] reward)
    {
        if (IsMissionGeted(id))
            return;
        SetDataManager.SetData(GetMissionKey(StrConst.MedalMissionState_, id), 1);
        UserItemControl.I.AddItem(reward[0], reward[1], RewardReason, autoConsume: true);
        RedDotCtr.I.NotifyAll(RedDotType.PassCheckMission);
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivityComplete, ActivityType.PasscheckMission, $"{id}");
    }

    /// <summary>Finishes all missions of the season.</summary>
    public void UnLockAllMission()
    {
        foreach (var mission in missionDic.Values)
        {
            PlayDataControl.I.AddData(mission.key, mission.progress);
            SetDataManager.SetData(GetMissionKey(StrConst.MedalMissionState_, mission.id), 0);
        }
    }

    private MedalMission[] GetClaimableMissions()
        => HomeControl.CheckJumpUI(UIEnum.PassCheckUI, showMessage: false) ? [.. missionDic.Values.Where(CanClaimMissionReward)] : [];

    private string GetMissionKey(string what, int id) => $"{what}{season.phase}_{id}";

    private bool IsMissionFinished(MedalMission mission) => GetCurMissionProgress(mission) >= mission.progress;

    private void LoadMissions()
    {
        missionDic.Clear();
        for (var id = LoopIndex * MissionIdsPerLoop + 1; MedalMissionDictionary.Contain(id); id++)
            missionDic.Add(id, MedalMissionDictionary.GetParam(id)!);
        if (SetDataManager.GetData(StrConst.IsRecordMissionProgress_ + season.phase) != 0)
            return;
        foreach (var mission in missionDic.Values)
            SetDataManager.SetData(GetMissionKey(StrConst.MedalMissionInitProgress_, mission.id), PlayDataControl.I.GetData(mission.key));
        SetDataManager.SetData(StrConst.IsRecordMissionProgress_ + season.phase, 1);
    }
}

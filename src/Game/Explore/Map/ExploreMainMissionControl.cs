namespace Proj_pavik;

/// <summary>The main story of each voyage. Its events are placed on the map one after another.</summary>
public sealed class ExploreMainMissionControl
{
    private const int AllMissionsFinishedId = -1;

    private ExMainMission? mission;

    public ExploreDataFacade DataFacade => ExploreSystemControl.DataFacade;

    private string MissionIdKey => $"MainMissionID_{DataFacade.ExChapterID}";

    /// <summary>The present event of the main story; -1 if there is none.</summary>
    public int GetMainMissionEventID() => mission?.ExEventID ?? -1;

    /// <summary>Begins the voyage's story, or goes on where the player was.</summary>
    public void CheckHasMainMission()
    {
        var id = DataFacade.GetData(MissionIdKey);
        if (id == 0)
            SetMission(ExChapterDictionary.GetParam(DataFacade.ExChapterID)?.mainmissionID ?? 0);
        else if (id > 0)
            ActivateMission(id);
    }

    /// <summary>If the mission is the present one of the main story, moves the story on to the next mission.</summary>
    public void FinishMainMission(int id)
    {
        Utils_Log.ExploreLog($"finish main:{id}");
        if (mission is null)
            return;
        if (mission.id != id)
        {
            Utils_Log.ExploreLog($"进入奇怪逻辑{mission.id}--{id}");
            return;
        }

        var next = mission.NextMainMissionID;
        Utils_Log.ExploreLog(next < 1 ? "主线结束" : $"开启后续：{next}");
        SetMission(next < 1 ? AllMissionsFinishedId : next);
    }

    private void SetMission(int id)
    {
        DataFacade.SetData(MissionIdKey, id);
        ActivateMission(id);
    }

    private void ActivateMission(int id)
    {
        mission = id > 0 ? ExMainMissionDictionary.GetParam(id) : null;
        if (mission is null || ExploreSystemControl.MapCtrl.FindPointByEventId(mission.ExEventID).Count > 0)
            return;
        if (ExEventDictionary.GetParam(mission.ExEventID) is { } row)
            ExploreSystemControl.EventAllocCtrl.AllocMissionsEvent(row.groupID, row.id);
    }
}

namespace Proj_pavik;

/// <content>The quests of a day: play counters go on for good, so what they stood at when the day began is kept here under the same names.</content>
public sealed partial class DailyDataManager
{
    private const int CountsPlay = 1;
    private const int TakesTime = 2;
    private const int OpensDaily = 2;
    private const int ActivityBoxCount = 4;

    /// <summary>How far the play counter has come today.</summary>
    public int GetDailyQuestCount(string key) => PlayDataControl.I.GetData(key) - GetData(key);

    public void ResetDailyTasks()
    {
        foreach (var quest in DailyQuestDictionary.GetParamList())
        {
            if (quest.type == CountsPlay)
                TakeSnapshot(quest.key);
            if (quest.type is CountsPlay or TakesTime)
                SetData(StrConst.DailyQuestStatePrefix + quest.key, 0);
            if (quest.unlocktype == OpensDaily)
                SetData(StrConst.DailyQuestUnlockPrefix + quest.key, 0);
        }

        SetData(StrConst.ActivityLevelData, 0);
        SetActivityTasks();
        // After the snapshots: coming back counts for the new day.
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_DailyLoginGame, 1);
        RedDotCtr.I.NotifyAll([RedDotType.Quest_Finish, RedDotType.ActivityLevel, RedDotType.ActivityWheel]);
        TasksControl.I.RefreshTasksUI();
    }

    /// <summary>Chooses the boxes that the day's activity fills, by how far the player is, and closes them.</summary>
    public void SetActivityTasks()
    {
        foreach (var level in ActivityLevelDictionary.GetParamList())
            if (level.boxKey is >= 0 and < ActivityBoxCount && PlayDataManager.Instance.CheckPassWithUnlock(level.LimitLevel, showMessage: false))
                SetData(StrConst.DailyActivityBoxIdPrefix + level.boxKey, level.id);
        for (var box = 0; box < ActivityBoxCount; box++)
            SetData(StrConst.DailyActivityStatePrefix + box, 0);
    }

    public void ResetCosDailyMission()
    {
        CallOfShipActControl.I.ResetDailyPack();
        var missions = CallOfShipMissionDictionary.GetParamList();
        for (var mission = 1; mission <= missions.Count; mission++)
            CallOfShipActControl.I.SetDailyMissionState(mission, 0);
        PlayDataControl.I.SetData(nameof(PlayEvent.D_ActivityLevelData), 0);
        foreach (var mission in missions)
            TakeSnapshot(mission.Type);
    }

    /// <summary>A quest that is new to the player counts from now on; a counter that others measure goes on.</summary>
    public void BeginCounting(string counter)
    {
        if (GetData(counter) == 0)
            TakeSnapshot(counter);
    }

    private void TakeSnapshot(string counter) => SetData(counter, PlayDataControl.I.GetData(counter));
}

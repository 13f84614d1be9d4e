namespace Proj_pavik;

/// <content>
/// The daily quests. The counters in <see cref="PlayDataControl"/> are never reset.
/// To find out what the player has done today, this class stores their values at the beginning of the day, under the same names.
/// </content>
public sealed partial class DailyDataManager
{
    private const int CounterQuestType = 1;
    private const int TimedQuestType = 2;
    private const int DailyUnlockType = 2;
    private const int ActivityBoxCount = 4;

    /// <summary>By how much the counter with this name has grown today.</summary>
    public int GetDailyQuestCount(string key) => PlayDataControl.I.GetData(key) - GetData(key);

    public void ResetDailyTasks()
    {
        foreach (var quest in DailyQuestDictionary.GetParamList())
        {
            if (quest.type == CounterQuestType)
                StoreCounterBaseline(quest.key);
            if (quest.type is CounterQuestType or TimedQuestType)
                SetData(StrConst.DailyQuestStatePrefix + quest.key, 0);
            if (quest.unlocktype == DailyUnlockType)
                SetData(StrConst.DailyQuestUnlockPrefix + quest.key, 0);
        }

        SetData(StrConst.ActivityLevelData, 0);
        SetActivityTasks();
        // Sent after the counters of the new day have begun (StoreCounterBaseline), so that this login counts for that day.
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_DailyLoginGame, 1);
        RedDotCtr.I.NotifyAll([RedDotType.Quest_Finish, RedDotType.ActivityLevel, RedDotType.ActivityWheel]);
        TasksControl.I.RefreshTasksUI();
    }

    /// <summary>Chooses today's boxes for points from quests, by the player's progress in the campaign, and marks all of them as closed.</summary>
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
            StoreCounterBaseline(mission.Type);
    }

    /// <summary>Starts to count for a quest that was just unlocked. If another quest already uses the counter, its count goes on.</summary>
    public void StartQuestCounter(string counter)
    {
        if (GetData(counter) == 0)
            StoreCounterBaseline(counter);
    }

    private void StoreCounterBaseline(string counter) => SetData(counter, PlayDataControl.I.GetData(counter));
}

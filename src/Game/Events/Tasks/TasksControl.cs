using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The tasks of a day, the boxes that their points open, and the achievements.</summary>
public sealed partial class TasksControl : RichControlBase<TasksControl>
{
    private const int CountsPlay = 1;
    private const int TakesTime = 2;
    private const int AlwaysOpen = 1;
    private const int UnlockedByAnother = 1;

    // Its ResetDailyTasks sets all of this back.
    private static DailyDataManager Today => DailyDataManager.Instance;

    private static PlayDataControl Progress => PlayDataControl.I;

    /// <summary>What the day's tasks have brought so far.</summary>
    public static int ActivityPoints => Today.GetData(StrConst.ActivityLevelData);

    /// <summary>Whether all tasks of today were taken.</summary>
    public bool IsDayDone => EnabledQuests().All(static quest => GetQuestState(quest) == TaskState.Taken);

    public override void DefaultListener()
    {
        RegListener(MyGlobalEventType.CD_CutdownDailyTasksOver, Cutdown_TimeOver);
        SwitchListener(true);
    }

    /// <summary>The ids of today's tasks: first those that can be taken, last those that were.</summary>
    public List<int> GetDailyQuestDetail() => [.. EnabledQuests().OrderBy(static quest => OrderOf(GetQuestState(quest))).ThenByDescending(static quest => quest.weight).Select(static quest => quest.id)];

    public static TaskState GetQuestState(DailyQuest quest)
    {
        var saved = Today.GetData(StrConst.DailyQuestStatePrefix + quest.key);
        return quest.type == TakesTime ? (TaskState)saved
            : saved != 0 ? TaskState.Taken
            : quest.type == CountsPlay && Today.GetDailyQuestCount(quest.key) >= quest.progress ? TaskState.Reached
            : TaskState.Open;
    }

    /// <summary>The tasks that wait to be taken.</summary>
    public List<DailyQuest> GetCompleteTasks() => [.. EnabledQuests().Where(static quest => GetQuestState(quest) == TaskState.Reached)];

    /// <summary>Takes the tasks that are reached, whose points open the boxes; without any, those boxes.</summary>
    public void ObtainAllDailyTasks()
    {
        if (GetCompleteTasks() is { Count: 0 } && GetReachedBoxes() is { Count: > 0 } boxes)
            ObtainBoxes(boxes);
        else
            ObtainDailyTasks(GetCompleteTasks());
    }

    /// <summary>Takes one that is reached.</summary>
    public void ObtainDailyTask(DailyQuest quest)
    {
        if (GetQuestState(quest) == TaskState.Reached)
            ObtainDailyTasks([quest]);
    }

    public bool CheckDailyTasksRedDot() => EnabledQuests().Any(static quest => GetQuestState(quest) == TaskState.Reached);

    public static bool TakesTimeToFinish(DailyQuest quest) => quest.type == TakesTime;

    // A task that ended while it is drawn would move to another place of the list.
    public static long GetSecondsLeft(DailyQuest quest) => Math.Min(CountdownControl.I.PeekCountdownTime(CountdownOf(quest)), quest.time);

    public void StartTimedQuest(DailyQuest quest)
    {
        if (quest.type != TakesTime || GetQuestState(quest) != TaskState.Open)
            return;
        SetState(quest, TaskState.Running);
        // One that was begun yesterday goes on.
        if (!CountdownControl.I.CheckCDExist(CountdownOf(quest)))
            CountdownControl.I.RegisterCDData(CountdownOf(quest), CountdownManager.UnitTime + quest.time, MyGlobalEventType.CD_CutdownDailyTasksOver, [quest.key]);
        RefreshTasksUI();
    }

    /// <summary>Ends its timer early.</summary>
    public void FinishTimedQuest(DailyQuest quest)
    {
        if (GetQuestState(quest) != TaskState.Running)
            return;
        CountdownControl.I.RemoveCDData(CountdownOf(quest));
        Cutdown_TimeOver([quest.key]);
    }

    /// <summary>The window looks again, if it is open.</summary>
    public void RefreshTasksUI()
    {
        if (FerroxEntry.GetModule<UIModule>().GetUI<TasksUI>() is { isInstance: true } window)
            window.RefreshUI();
    }

    private static IEnumerable<DailyQuest> EnabledQuests()
        => DailyQuestDictionary.GetParamList().Where(static quest => quest.isUsed == 1
            && (quest.unlocktype == AlwaysOpen || Today.GetData(StrConst.DailyQuestUnlockPrefix + quest.key) == UnlockedByAnother));

    private static string CountdownOf(DailyQuest quest) => MyGlobalEventType.CD_CutdownDailyTasks + quest.key;

    private static void SetState(DailyQuest quest, TaskState state) => Today.SetData(StrConst.DailyQuestStatePrefix + quest.key, (int)state);

    private static int OrderOf(TaskState state) => state switch
    {
        TaskState.Reached => 0,
        TaskState.Taken => 2,
        _ => 1,
    };

    // One that still ran at midnight ends on the new day, and counts for that.
    private void Cutdown_TimeOver(object?[]? args)
    {
        if (args is not [string key, ..])
            return;
        Today.SetData(StrConst.DailyQuestStatePrefix + key, (int)TaskState.Reached);
        RefreshTasksUI();
        RedDotCtr.I.NotifyAll(RedDotType.Quest_Finish);
    }

    private void ObtainDailyTasks(List<DailyQuest> quests)
    {
        quests.ForEach(MarkTaken);
        GiveAll(quests.SelectMany(static quest => TempDataManager.SplitRewards(quest.reward)), ItemWay.产出_每日任务);
        RedDotCtr.I.NotifyAll(RedDotType.Quest_Finish);
        RedDotCtr.I.NotifyAll(RedDotType.ActivityLevel);
        RedDotCtr.I.NotifyAll(RedDotType.ActivityWheel);
        RefreshTasksUI();
    }

    private static void MarkTaken(DailyQuest quest)
    {
        // A counter's state only tells whether it was taken.
        Today.SetData(StrConst.DailyQuestStatePrefix + quest.key, quest.type);
        var before = ActivityPoints;
        Today.AddData(StrConst.ActivityLevelData, quest.activeUp);
        if (quest.type == TakesTime)
            foreach (var next in quest.follow.Select(DailyQuestDictionary.GetParam).OfType<DailyQuest>())
                Today.SetData(StrConst.DailyQuestUnlockPrefix + next.key, UnlockedByAnother);
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivitySuccess, ActivityType.DailyTask, "", $"{quest.id}", $"{before}", $"{ActivityPoints}", "");
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_DailyTaskObtain, 1);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.D_ActivityLevelData, ActivityPoints);
    }

    /// <summary>To be called once they are marked as taken.</summary>
    private static void GiveAll(IEnumerable<UserItemData> rewards, ItemWay way, int video = 0)
    {
        List<UserItemData> all = [.. rewards];
        if (all.Count == 0)
            EasyFunction.ShowMessage(LangText.GetText("noReward"));
        else
            TempDataManager.Instance.Give(all, way, video);
    }
}

using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The daily tasks, the boxes that their points open, and the achievements.</summary>
public sealed partial class TasksControl : RichControlBase<TasksControl>
{
    private const int CounterQuestType = 1;
    private const int TimedQuestType = 2;
    private const int AlwaysOpenUnlockType = 1;
    private const int UnlockedState = 1;

    // The store for this class's values of the present day. Its method ResetDailyTasks resets all of them.
    private static DailyDataManager DailyDataManager => DailyDataManager.Instance;

    private static PlayDataControl PlayDataControl => PlayDataControl.I;

    /// <summary>The points that the player has got for today's tasks so far.</summary>
    public static int ActivityPoints => DailyDataManager.GetData(StrConst.ActivityLevelData);

    /// <summary>Whether the rewards of all tasks of today are taken.</summary>
    public bool HasClaimedAllTasks => GetEnabledQuests().All(static quest => GetQuestState(quest) == TaskState.Claimed);

    public override void DefaultListener()
    {
        RegListener(MyGlobalEventType.CD_CutdownDailyTasksOver, Cutdown_TimeOver);
        SwitchListener(true);
    }

    /// <summary>The ids of today's tasks. Those with a reward to take come first, those whose reward is taken last.</summary>
    public List<int> GetDailyQuestDetail()
        => [.. GetEnabledQuests()
            .OrderBy(static quest => GetSortOrder(GetQuestState(quest)))
            .ThenByDescending(static quest => quest.weight)
            .Select(static quest => quest.id)];

    public static TaskState GetQuestState(DailyQuest quest)
    {
        var saved = DailyDataManager.GetData(StrConst.DailyQuestStatePrefix + quest.key);
        if (quest.type == TimedQuestType)
            return (TaskState)saved;
        if (saved != 0)
            return TaskState.Claimed;
        var isReached = quest.type == CounterQuestType && DailyDataManager.GetDailyQuestCount(quest.key) >= quest.progress;
        return isReached ? TaskState.Reached : TaskState.Unreached;
    }

    /// <summary>The completed tasks whose reward can be taken.</summary>
    public List<DailyQuest> GetCompleteTasks() => [.. GetEnabledQuests().Where(static quest => GetQuestState(quest) == TaskState.Reached)];

    /// <summary>Gives the rewards of all completed tasks. If there are none, gives the contents of the boxes that are open.</summary>
    public void ObtainAllDailyTasks()
    {
        if (GetCompleteTasks() is { Count: 0 } && GetClaimableBoxesWithoutWheel() is { Count: > 0 } boxes)
            ObtainBoxes(boxes);
        else
            ObtainDailyTasks(GetCompleteTasks());
    }

    /// <summary>Gives the reward of a completed task.</summary>
    public void ObtainDailyTask(DailyQuest quest)
    {
        if (GetQuestState(quest) == TaskState.Reached)
            ObtainDailyTasks([quest]);
    }

    public bool CheckDailyTasksRedDot() => GetEnabledQuests().Any(static quest => GetQuestState(quest) == TaskState.Reached);

    public static bool IsTimedQuest(DailyQuest quest) => quest.type == TimedQuestType;

    // Uses PeekCountdownTime: GetCountdownTime would end a countdown that is over, and the task would move in the list while the list is drawn.
    public static long GetQuestSecondsLeft(DailyQuest quest) => Math.Min(CountdownControl.I.PeekCountdownTime(GetCountdownKey(quest)), quest.time);

    public void StartTimedQuest(DailyQuest quest)
    {
        if (quest.type != TimedQuestType || GetQuestState(quest) != TaskState.Unreached)
            return;
        SetQuestState(quest, TaskState.Running);
        var countdown = GetCountdownKey(quest);
        // A countdown of this task that was started yesterday and still runs isn't started again.
        if (!CountdownControl.I.CheckCDExist(countdown))
            CountdownControl.I.RegisterCDData(countdown, CountdownManager.UnitTime + quest.time, MyGlobalEventType.CD_CutdownDailyTasksOver, [quest.key]);
        RefreshTasksUI();
    }

    /// <summary>Ends the timer of the task early.</summary>
    public void FinishTimedQuest(DailyQuest quest)
    {
        if (GetQuestState(quest) != TaskState.Running)
            return;
        CountdownControl.I.RemoveCDData(GetCountdownKey(quest));
        Cutdown_TimeOver([quest.key]);
    }

    /// <summary>Refreshes the window, if it is open.</summary>
    public void RefreshTasksUI()
    {
        if (FerroxEntry.GetModule<UIModule>().GetUI<TasksUI>() is { isInstance: true } window)
            window.RefreshUI();
    }

    private static IEnumerable<DailyQuest> GetEnabledQuests()
        => DailyQuestDictionary.GetParamList().Where(static quest => quest.isUsed == 1
            && (quest.unlocktype == AlwaysOpenUnlockType || DailyDataManager.GetData(StrConst.DailyQuestUnlockPrefix + quest.key) == UnlockedState));

    private static string GetCountdownKey(DailyQuest quest) => MyGlobalEventType.CD_CutdownDailyTasks + quest.key;

    private static void SetQuestState(DailyQuest quest, TaskState state) => DailyDataManager.SetData(StrConst.DailyQuestStatePrefix + quest.key, (int)state);

    private static int GetSortOrder(TaskState state) => state switch
    {
        TaskState.Reached => 0,
        TaskState.Claimed => 2,
        _ => 1,
    };

    // A task that still runs at midnight ends on the new day, and counts for that day.
    private void Cutdown_TimeOver(object?[]? args)
    {
        if (args is not [string key, ..])
            return;
        DailyDataManager.SetData(StrConst.DailyQuestStatePrefix + key, (int)TaskState.Reached);
        RefreshTasksUI();
        RedDotCtr.I.NotifyAll(RedDotType.Quest_Finish);
    }

    private void ObtainDailyTasks(List<DailyQuest> quests)
    {
        quests.ForEach(MarkQuestClaimedAndAddPoints);
        GiveRewards(quests.SelectMany(static quest => TempDataManager.SplitRewards(quest.reward)), ItemWay.产出_每日任务);
        RedDotCtr.I.NotifyAll(RedDotType.Quest_Finish);
        RedDotCtr.I.NotifyAll(RedDotType.ActivityLevel);
        RedDotCtr.I.NotifyAll(RedDotType.ActivityWheel);
        RefreshTasksUI();
    }

    private static void MarkQuestClaimedAndAddPoints(DailyQuest quest)
    {
        // Marks the task as taken. For timed tasks, quest.type is the same number as TaskState.Taken; for all others, any number but 0 means taken.
        DailyDataManager.SetData(StrConst.DailyQuestStatePrefix + quest.key, quest.type);
        var before = ActivityPoints;
        DailyDataManager.AddData(StrConst.ActivityLevelData, quest.activeUp);
        if (quest.type == TimedQuestType)
            foreach (var next in quest.follow.Select(DailyQuestDictionary.GetParam).OfType<DailyQuest>())
                DailyDataManager.SetData(StrConst.DailyQuestUnlockPrefix + next.key, UnlockedState);
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivitySuccess, ActivityType.DailyTask,
            "", $"{quest.id}", $"{before}", $"{ActivityPoints}", "");
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_DailyTaskObtain, 1);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.D_ActivityLevelData, ActivityPoints);
    }

    /// <summary>Gives the rewards. They have to be marked as taken before.</summary>
    private static void GiveRewards(IEnumerable<UserItemData> rewards, ItemWay way, int video = 0)
    {
        List<UserItemData> all = [.. rewards];
        if (all.Count == 0)
            EasyFunction.ShowMessage(LangText.GetText("noReward"));
        else
            TempDataManager.Instance.ShowAndGive(all, way, video);
    }
}

using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class TaskExamples : WindowExamples
{
    protected override IEnumerable<WindowExample> All =>
    [
        For<TasksUI>(New, [TaskType.DailyTask]),
        For<TasksUI>(Midway, [TaskType.DailyTask], PlayHalfADay),
        For<TasksUI>(Owner, [TaskType.DailyTask], FinishTheDay),
        For<TasksUI>(New, [TaskType.GameHistory]),
        For<TasksUI>(Owner, [TaskType.GameHistory]),
        For<TasksUI>(New, [TaskType.Achievement]),
        For<TasksUI>(Owner, [TaskType.Achievement], PlayHalfADay),
        For<ActivityLvTipUI>(New, [1]) with { Behind = typeof(TasksUI), BackgroundWindowArguments = [TaskType.DailyTask] },
        For<ActivityLvTipUI>(Owner, [7]) with { Behind = typeof(TasksUI), BackgroundWindowArguments = [TaskType.DailyTask] },
        For<ActivityWheelUI>(New),
        For<ActivityWheelUI>(Owner, given: FinishTheDay),
    ];

    private static void PlayHalfADay()
    {
        PlayDataControl.I.AddData("P_M1Count", 3);
        PlayDataControl.I.AddData("A_Ship_Level_Count", 1);
        PlayDataControl.I.AddData("B_KillEnemyCount", 210);
        Set(
            ("ALData", 75), ("DailyQuestState_A_Solt_UpLevel_Count", 1), ("DailyQuestState_A_BuyDailyGoods", 1),
            ("DailyActivityStatePrefix_0", 1), ("DailyActivityStatePrefix_1", 1));
        TasksControl.I.StartTimedQuest(DailyQuestDictionary.GetParamList().First(TasksControl.IsTimedQuest));
    }

    private static void FinishTheDay()
    {
        Set(
            ("ALData", 115), ("DailyActivityStatePrefix_0", 1), ("DailyActivityStatePrefix_1", 1), ("DailyActivityStatePrefix_2", 1),
            ("ActivityWheelTime", 1), ("ActivityWheelADTime", 1));
        foreach (var quest in DailyQuestDictionary.GetParamList())
            Set(($"DailyQuestState_{quest.key}", quest.type));
    }

    private static void Set(params (string Key, int Value)[] values)
        => Array.ForEach(values, static value => DailyDataManager.Instance.SetData(value.Key, value.Value));
}

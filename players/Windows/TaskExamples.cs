/*
 * Supplies sample screens of the task pages, the activity level tip and the activity wheel. Given
 * steps write quest progress straight into the stored data, under the text keys that the game
 * uses. Some progress is kept for good and some for the day, so the two stores are filled by
 * different calls. The tips appear over a daily task page as background.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class TaskExamples : WindowExamples
{
    protected override IEnumerable<WindowExample> All =>
    [
        For<TasksUI>(Beginner, [TaskType.DailyTask]),
        For<TasksUI>(Midway, [TaskType.DailyTask], CompleteSomeDailyQuests),
        For<TasksUI>(MaxedOut, [TaskType.DailyTask], CompleteDailyQuests),
        For<TasksUI>(Beginner, [TaskType.GameHistory]),
        For<TasksUI>(MaxedOut, [TaskType.GameHistory]),
        For<TasksUI>(Beginner, [TaskType.Achievement]),
        For<TasksUI>(MaxedOut, [TaskType.Achievement], CompleteSomeDailyQuests),
        For<ActivityLvTipUI>(Beginner, [1]) with { BackgroundWindow = typeof(TasksUI), BackgroundWindowArguments = [TaskType.DailyTask] },
        For<ActivityLvTipUI>(MaxedOut, [7]) with { BackgroundWindow = typeof(TasksUI), BackgroundWindowArguments = [TaskType.DailyTask] },
        For<ActivityWheelUI>(Beginner),
        For<ActivityWheelUI>(MaxedOut, given: CompleteDailyQuests),
    ];

    private static void CompleteSomeDailyQuests()
    {
        // AddData raises the counters from whatever the sample player already has, whereas
        // SetDailyData sets fixed values.
        PlayDataControl.I.AddData("P_M1Count", 3);
        PlayDataControl.I.AddData("A_Ship_Level_Count", 1);
        PlayDataControl.I.AddData("B_KillEnemyCount", 210);
        SetDailyData(
            ("ALData", 75), ("DailyQuestState_A_Solt_UpLevel_Count", 1), ("DailyQuestState_A_BuyDailyGoods", 1),
            ("DailyActivityStatePrefix_0", 1), ("DailyActivityStatePrefix_1", 1));
        // Starts the first timed quest in table order, so one quest is seen running; First throws
        // if the table has none.
        TasksControl.I.StartTimedQuest(DailyQuestDictionary.GetParamList().First(TasksControl.IsTimedQuest));
    }

    private static void CompleteDailyQuests()
    {
        // An activity value of 115 goes with three level states, 0 to 2; the partial case has 75
        // and two.
        SetDailyData(
            ("ALData", 115), ("DailyActivityStatePrefix_0", 1), ("DailyActivityStatePrefix_1", 1), ("DailyActivityStatePrefix_2", 1),
            ("ActivityWheelTime", 1), ("ActivityWheelADTime", 1));
        // Writes each quest's own type as its state, under a key such as
        // DailyQuestState_A_BuyDailyGoods.
        foreach (var quest in DailyQuestDictionary.GetParamList())
            SetDailyData(($"DailyQuestState_{quest.key}", quest.type));
    }

    /// <summary>
    /// Writes the pairs in order, so a repeated key would keep its last value.
    /// </summary>
    private static void SetDailyData(params (string Key, int Value)[] values)
        => Array.ForEach(values, static value => DailyDataManager.Instance.SetData(value.Key, value.Value));
}

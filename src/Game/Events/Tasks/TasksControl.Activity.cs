namespace Proj_pavik;

/// <content>The boxes that open when the player has enough points from the day's tasks. In place of the last box there is a wheel of prizes.</content>
public sealed partial class TasksControl
{
    /// <summary>The place of the wheel among the boxes.</summary>
    public const int WheelBoxIndex = 3;

    /// <summary>How many points the player needs to turn the wheel.</summary>
    public const int RequiredWheelPoints = 100;

    private const int BoxCount = 4;
    private const int BoxVideoId = 1026;

    /// <summary>The ids of the day's boxes, by their places; 0 for a place without a box.</summary>
    public List<int> GetActivityLevelDetail()
    {
        if (GetBoxId(0) == 0)
            DailyDataManager.Instance.SetActivityTasks();
        return [.. Enumerable.Range(0, BoxCount).Select(GetBoxId)];
    }

    public static TaskState GetBoxState(ActivityLevel box)
    {
        if (ActivityPoints < box.activity)
            return TaskState.Unreached;
        return DailyDataManager.GetData(StrConst.DailyActivityStatePrefix + box.boxKey) != 0 ? TaskState.Claimed : TaskState.Reached;
    }

    /// <summary>How many boxes can be taken. The wheel counts as well while it can be turned.</summary>
    public int CountClaimableBoxes() => FindReachedBoxes().Count();

    /// <summary>Returns the boxes that the player can take. The place of the wheel counts as a box in other methods, but not here.</summary>
    public List<ActivityLevel> GetClaimableBoxesWithoutWheel() => [.. FindReachedBoxes().Where(static box => box.boxKey != WheelBoxIndex)];

    /// <summary>Gives the contents of a box, if it can be taken.</summary>
    public void ObtainBox(ActivityLevel box) => ObtainBoxes(GetClaimableBoxesWithoutWheel().FindAll(reached => reached.id == box.id));

    private IEnumerable<ActivityLevel> FindReachedBoxes()
        => GetActivityLevelDetail()
            .Where(ActivityLevelDictionary.Contain)
            .Select(static id => ActivityLevelDictionary.GetParam(id)!)
            .Where(static box => GetBoxState(box) == TaskState.Reached);

    private void ObtainBoxes(List<ActivityLevel> boxes)
    {
        if (boxes.Count == 0)
            return;
        foreach (var box in boxes)
        {
            MarkBoxClaimed(box.boxKey);
            GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivitySuccess, ActivityType.ActivityLevel, "", $"{box.id}", "", $"{ActivityPoints}", "");
            MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_ActivityObtain, 1);
        }

        TempDataManager.Instance.ShowAndGive([.. boxes.SelectMany(static box => TempDataManager.SplitRewards(box.boxReward))], ItemWay.产出_活跃度奖励, BoxVideoId);
        RefreshTasksUI();
    }

    private static int GetBoxId(int place) => DailyDataManager.GetData(StrConst.DailyActivityBoxIdPrefix + place);

    private static void MarkBoxClaimed(int place)
    {
        DailyDataManager.SetData(StrConst.DailyActivityStatePrefix + place, 1);
        RedDotCtr.I.NotifyAll(RedDotType.ActivityLevel);
    }
}

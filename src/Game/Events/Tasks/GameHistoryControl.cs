namespace Proj_pavik;

/// <summary>Long-term goals, each with one reward. When the player comes home, the game gives the rewards of all reached goals by itself.</summary>
public sealed class GameHistoryControl : RichControlBase<GameHistoryControl>
{
    private const char GoalSeparator = ',';
    private const int MaxNamedGoals = 3;

    private static PlayDataControl Progress => PlayDataControl.I;

    private static List<GameHistory> Goals => GameHistoryDictionary.GetParamList();

    public override void DefaultListener() => DebugCostomControl.AddFunction("重置游戏历程", static _ => ResetGameHistory());

    public override void InitAfterLogin() => CheckFinish();

    /// <summary>Marks the goals that are reached, if the player has unlocked their window.</summary>
    public void CheckFinish()
    {
        if (!HomeControl.CheckJumpUI(UIEnum.GameHistoryUI, showMessage: false))
            return;
        var isNew = false;
        foreach (var goal in Goals.Where(static goal => GetState(goal) == TaskState.Open && Progress.GetData(goal.HistoryKey) >= goal.progress))
        {
            SetState(goal, TaskState.Reached);
            isNew = true;
        }

        if (isNew)
            RedDotCtr.I.NotifyAll(RedDotType.GameHistory);
    }

    public static TaskState GetState(GameHistory goal) => (TaskState)Progress.GetData(StrConst.GameHistoryState + goal.id);

    /// <summary>The ids of all goals. Those with a reward to take come first, those whose reward is taken last.</summary>
    public List<int> GetSortedGoalIds()
        => [.. Goals
            .OrderBy(static goal => GetState(goal) switch { TaskState.Reached => 0, TaskState.Taken => 2, _ => 1 })
            .Select(static goal => goal.id)];

    /// <summary>The ids of the goals whose reward can be taken.</summary>
    public List<int> GetAllEnableHistory() => [.. Goals.Where(static goal => GetState(goal) == TaskState.Reached).Select(static goal => goal.id)];

    /// <summary>The next goal for the player; 0 if the rewards of all goals are taken.</summary>
    public int GetLatestHistory()
    {
        var next = Goals.Find(static goal => goal.IfShow != 0 && GetState(goal) != TaskState.Taken)
            ?? Goals.FindLast(static goal => goal.IfShow == 0 && GetState(goal) != TaskState.Taken);
        return next?.id ?? 0;
    }

    /// <summary>Marks goals as taken; the caller gives their rewards.</summary>
    /// <returns>The rewards of these goals, added up by item.</returns>
    public List<UserItemData> OneClickCollection(List<int> ids)
    {
        var sums = new OrderedDictionary<int, int>();
        foreach (var goal in ids.Select(GameHistoryDictionary.GetParam).OfType<GameHistory>())
        {
            if (goal.reward is [var item, var count, ..])
                sums[item] = sums.GetValueOrDefault(item) + count;
            SetState(goal, TaskState.Taken);
            GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivitySuccess, ActivityType.GameHistory, $"{goal.id}", "", "", "", "");
        }

        RedDotCtr.I.NotifyAll(RedDotType.GameHistory);
        return [.. sums.Select(static sum => new UserItemData(sum.Key, sum.Value))];
    }

    /// <summary>Gives the rewards of all goals that are reached.</summary>
    public void OneClickCollections() => Obtain(GetAllEnableHistory());

    /// <summary>Gives the rewards of these goals, which must be reached.</summary>
    public void Obtain(List<int> ids)
    {
        if (ids.Count > 0 && OneClickCollection(ids) is { Count: > 0 } rewards)
            TempDataManager.Instance.Give(rewards, new ItemWayInfo(ItemWay.产出_游戏历程, string.Join(GoalSeparator, ids)));
    }

    /// <summary>
    /// Returns a text that names the goals whose rewards were given.
    /// After an update with new goals, many may be reached at once; then the text has only their number.
    /// </summary>
    public static string DescribeReachedGoals(string detail)
    {
        GameHistory[] reached = [.. Goals.Where(goal => detail.Split(GoalSeparator).Contains($"{goal.id}"))];
        if (reached.Length > MaxNamedGoals)
            return LangText.GetFormat("UniversalReward_Stories", reached.Length);
        var names = reached.Select(static goal => LangText.GetFormat(goal.HistoryName, goal.progress));
        return LangText.GetFormat("UniversalReward_Story", string.Join(" · ", names));
    }

    private static void ResetGameHistory()
    {
        foreach (var goal in Goals.Where(static goal => GetState(goal) == TaskState.Taken))
            SetState(goal, TaskState.Reached);
    }

    private static void SetState(GameHistory goal, TaskState state) => Progress.SetData(StrConst.GameHistoryState + goal.id, (int)state);
}

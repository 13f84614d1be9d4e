namespace Proj_pavik;

/// <summary>Long-term goals, each with one reward. When the player comes home, the game gives the rewards of all reached goals by itself.</summary>
public sealed class GameHistoryControl : RichControlBase<GameHistoryControl>
{
    private const char GoalSeparator = ',';
    private const int MaxNamedGoals = 3;

    private static PlayDataControl PlayDataControl => PlayDataControl.I;

    private static List<GameHistory> Goals => GameHistoryDictionary.GetParamList();

    public override void DefaultListener() => DebugCostomControl.AddFunction("重置游戏历程", static _ => ResetGameHistory());

    public override void InitAfterLogin() => CheckFinish();

    /// <summary>Marks the goals that are reached, if the player has unlocked their window.</summary>
    public void CheckFinish()
    {
        if (!HomeControl.CheckJumpUI(UIEnum.GameHistoryUI, showMessage: false))
            return;
        var isNew = false;
        foreach (var goal in Goals.Where(static goal => GetGoalState(goal) == TaskState.Unreached && PlayDataControl.GetData(goal.HistoryKey) >= goal.progress))
        {
            SetGoalState(goal, TaskState.Reached);
            isNew = true;
        }

        if (isNew)
            RedDotCtr.I.NotifyAll(RedDotType.GameHistory);
    }

    public static TaskState GetGoalState(GameHistory goal) => (TaskState)PlayDataControl.GetData(StrConst.GameHistoryState + goal.id);

    /// <summary>The ids of all goals. Those with a reward to take come first, those whose reward is taken last.</summary>
    public List<int> GetSortedGoalIds()
        => [.. Goals
            .OrderBy(static goal => GetGoalState(goal) switch { TaskState.Reached => 0, TaskState.Claimed => 2, _ => 1 })
            .Select(static goal => goal.id)];

    /// <summary>The ids of the goals whose reward can be taken.</summary>
    public List<int> GetAllEnableHistory() => [.. Goals.Where(static goal => GetGoalState(goal) == TaskState.Reached).Select(static goal => goal.id)];

    /// <summary>The next goal for the player; 0 if the rewards of all goals are taken.</summary>
    public int GetLatestHistory()
    {
        var next = Goals.Find(static goal => goal.IfShow != 0 && GetGoalState(goal) != TaskState.Claimed)
            ?? Goals.FindLast(static goal => goal.IfShow == 0 && GetGoalState(goal) != TaskState.Claimed);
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
            SetGoalState(goal, TaskState.Claimed);
            GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivitySuccess, ActivityType.GameHistory, $"{goal.id}", "", "", "", "");
        }

        RedDotCtr.I.NotifyAll(RedDotType.GameHistory);
        return [.. sums.Select(static sum => new UserItemData(sum.Key, sum.Value))];
    }

    /// <summary>Gives the rewards of all goals that are reached.</summary>
    public void OneClickCollections() => ObtainRewards(GetAllEnableHistory());

    /// <summary>Gives the rewards of these goals, which must be reached.</summary>
    public void ObtainRewards(List<int> ids)
    {
        if (ids.Count > 0 && OneClickCollection(ids) is { Count: > 0 } rewards)
            TempDataManager.Instance.ShowAndGive(rewards, new ItemWayInfo(ItemWay.产出_游戏历程, string.Join(GoalSeparator, ids)));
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
        foreach (var goal in Goals.Where(static goal => GetGoalState(goal) == TaskState.Claimed))
            SetGoalState(goal, TaskState.Reached);
    }

    private static void SetGoalState(GameHistory goal, TaskState state) => PlayDataControl.SetData(StrConst.GameHistoryState + goal.id, (int)state);
}

namespace Proj_pavik.UI.MainMenu;

/// <summary>One of the goals that lead the player through the game, in the list of <see cref="TasksUI"/>.</summary>
public sealed class GameHistoryItem : TaskItem
{
    private GameHistory goal = null!;

    protected override int TargetScreenRowId => goal.JumpId;

    public void SetData(int id)
    {
        goal = GameHistoryDictionary.GetParam(id)!;
        var rewards = TempDataManager.SplitRewards(goal.reward);
        ShowTask(LangText.GetFormat(goal.HistoryName, goal.progress), goal.ShowIcon, rewards, GameHistoryControl.GetGoalState(goal));
        ShowProgress(PlayDataControl.I.GetData(goal.HistoryKey), goal.progress);
    }

    protected override void ObtainReward()
    {
        GameHistoryControl.I.ObtainRewards([goal.id]);
        TasksControl.I.RefreshTasksUI();
    }
}

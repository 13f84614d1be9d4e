/*
 * Fills the common task row with one achievement level: texts, icon and target come from the
 * table, the state from TasksControl and the count from PlayDataControl.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>A level of an achievement.</summary>
public sealed class TaskDetailItem : TaskItem
{
    private Achievement level = null!;

    protected override int TargetScreenRowId => level.JumpId;

    public void SetData(int id)
    {
        level = AchievementDictionary.GetParam(id)!;
        var rewards = VideoGifts.GetDisplayedRewards(TempDataManager.SplitRewards(level.reward));
        ShowTask(LangText.GetFormat($"A_{level.name}", level.progress), level.icon, rewards, TasksControl.GetAchievementState(level));
        ShowProgress(PlayDataControl.I.GetData(level.key), level.progress);
    }

    /// <summary>
    /// The level is claimed before the redraw, so that the list is built from the new state.
    /// </summary>
    protected override void ObtainReward()
    {
        TasksControl.I.ObtainAchievement(level);
        TasksControl.I.RefreshTasksUI();
    }
}

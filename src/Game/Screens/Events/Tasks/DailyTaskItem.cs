/*
 * Adds timed quests to the common task row. An ordinary quest shows a counter; a timed one shows
 * first its duration and a start button, then a countdown that UpdateTime redraws each frame.
 * Starting, finishing and claiming go to TasksControl, and SetData must have stored the quest
 * before any of these handlers run.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>A task of the day. Some tasks only take time: the player starts them here, and can end them early with a video.</summary>
public sealed class DailyTaskItem : TaskItem
{
    private const int ActivityPointItemId = 1063;

    private DailyQuest quest = null!;

    protected override int TargetScreenRowId => quest.JumpId;

    private bool IsTimedQuest => TasksControl.IsTimedQuest(quest);

    public void SetData(int id)
    {
        quest = DailyQuestDictionary.GetParam(id)!;
        var state = TasksControl.GetQuestState(quest);
        // The activity points are not part of the reward text of the quest, so they are put in
        // front as an item of their own.
        UserItemData[] rewards = [new UserItemData(ActivityPointItemId, quest.activeUp), .. TempDataManager.SplitRewards(quest.reward)];
        ShowTask(LangText.GetFormat($"D_{quest.name}", quest.progress), quest.icon, rewards, state);
        Get("btn_start").SetActive(IsTimedQuest && state == TaskState.Unreached);
        Get<BtnVideo>("btn_speedup").UpdateVisibility(state == TaskState.Running);
        Get("Progress").SetActive(!IsTimedQuest || state != TaskState.Unreached);
        Get("Txt_time").SetActive(IsTimedQuest && state == TaskState.Unreached);
        // A claimed quest shows its full target instead of the live counter, for example 5 of 5.
        if (IsTimedQuest)
            ShowTime(state);
        else
            ShowProgress(state == TaskState.Claimed ? quest.progress : DailyDataControl.I.GetDailyQuestCount(quest.key), quest.progress);
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_start").AddClick(() => TasksControl.I.StartTimedQuest(quest));
        Get<BtnVideo>("btn_speedup").newAddVideoPlayCallBack(isWatched =>
        {
            if (isWatched)
                TasksControl.I.FinishTimedQuest(quest);
        });
        CallEveryFrame(UpdateTime);
    }

    protected override void ObtainReward() => TasksControl.I.ObtainDailyTask(quest);

    private void UpdateTime()
    {
        if (IsTimedQuest && TasksControl.GetQuestState(quest) == TaskState.Running)
            ShowTime(TaskState.Running);
    }

    /// <summary>
    /// Any state but Running counts as 0 seconds left, which fills the bar. A quest of 600 seconds
    /// with 150 left gives 1 - 150 / 600 = 0.75. Math.Max avoids a division by zero for a quest
    /// without a time, and the minutes are rounded down, so 90 seconds read as 1.
    /// </summary>
    private void ShowTime(TaskState state)
    {
        var left = state == TaskState.Running ? TasksControl.GetQuestSecondsLeft(quest) : 0;
        Get<KitBar>("Img_Jd").Show(1 - (float)left / Math.Max(1, quest.time), isAnimated: false);
        Get<Text>("Txt_Jd").Content = state == TaskState.Running ? DateTools.SetLeftTime(left) : "";
        Get<Text>("Txt_time").Content = LangText.GetFormat("Tasks_Takes", quest.time / 60);
    }
}

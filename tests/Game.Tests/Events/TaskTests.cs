/*
 * Tests daily tasks, the boxes and the wheel that their activity points open, achievements, and
 * the history goals. Most tests win mission 1003 first and then raise the counters in
 * PlayDataControl on which tasks and achievements depend, or run a timed task. They claim through
 * the window's buttons or directly through the control. Rewards first wait as packages in
 * TempDataManager, and TakeRewards has to follow before the player's stock is compared. The badges
 * are checked along the way, since they must follow each change.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class TaskTests : IDisposable
{
    private readonly PlayerRun player = new(new DateTime(2026, 3, 2, 10, 0, 0, DateTimeKind.Utc));

    private static TasksControl TasksControl => TasksControl.I;

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    /// <summary>
    /// Takes the first task that runs on time instead of a counter; the tests need at least one in
    /// the table.
    /// </summary>
    private static DailyQuest TimedQuest => DailyQuestDictionary.GetParamList().Find(TasksControl.IsTimedQuest)!;

    public void Dispose() => player.Dispose();

    [Fact]
    public void SixTasksOpenThreeBoxesAndTurnTheWheel()
    {
        // Winning the mission alone must not light the badge, because no task is finished yet.
        WinMission(1003);
        Assert.False(NeedsAttention(RedDotType.Quest_Finish));
        // Leaves out the two tasks that bring most points, because the points of all other tasks are enough.
        foreach (var quest in DailyQuestDictionary.GetParamList().OrderByDescending(static quest => quest.activeUp).Skip(2))
            FinishQuest(quest);
        Assert.True(NeedsAttention(RedDotType.Quest_Finish));
        UIModule.Show<TasksUI>(TaskType.DailyTask);
        player.Game.Press<TasksUI>("Btn_ObtainAll");
        player.Game.TakeRewards();
        // The points arrive with the claim, so the attention moves from the tasks to the boxes.
        Assert.Equal((100, false, true), (TasksControl.ActivityPoints, NeedsAttention(RedDotType.Quest_Finish), NeedsAttention(RedDotType.ActivityLevel)));

        var held = UserItemControl.I.GetItemNum(Diamonds);
        // The box can be tapped once nothing covers it any more, so the test waits for a free spot
        // instead of a number of frames.
        player.Game.RunUntil(static () => TapHitTest.FindTapPosition(GetBox(0)) is not null);
        player.Game.Tap(GetBox(0));
        player.Game.TakeRewards();
        // Once the rewards of all tasks are taken, the same button takes the boxes.
        player.Game.Press<TasksUI>("Btn_ObtainAll");
        player.Game.TakeRewards();
        Assert.Equal(held + 5, UserItemControl.I.GetItemNum(Diamonds));
        // Once the boxes are taken, too, the button opens the wheel, as the wheel's lantern does.
        player.Game.Press<TasksUI>("Btn_ObtainAll");
        player.Game.Press<ActivityWheelUI>("Btn_Close");
        player.Game.RunUntil(() => TapHitTest.FindTapPosition(GetBox(TasksControl.WheelBoxIndex)) is not null);
        player.Game.Tap(GetBox(TasksControl.WheelBoxIndex));
        player.Game.Press<ActivityWheelUI>("Btn_Draw");
        // The prize is drawn and stored as a package as soon as the button is pressed, before the
        // wheel has come to rest. The lit field is compared with it later, when the reward window
        // has opened.
        var won = Assert.Single(TempDataManager.Instance.GetMyTempPackages());
        player.Game.RunUntil(static () => WindowActions.FindWindow<UniversalRewardUI>() is not null);
        var wheel = WindowActions.FindWindow<ActivityWheelUI>()!;
        Assert.Equal(
            (won.mItemID, 0, false),
            (ActivityWheelDictionary.GetParamList()[wheel.Wheel.LitIndex].RId, TasksControl.SpinsLeft, NeedsAttention(RedDotType.ActivityLevel)));
        player.Game.TakeRewards();

        // A video brings one more spin of the wheel, but only once a day.
        Assert.Null(TasksControl.Spin());
        TasksControl.AddVideoSpin();
        // The second call must add nothing, which leaves one spin and not two.
        TasksControl.AddVideoSpin();
        Assert.Equal((1, true), (TasksControl.SpinsLeft, NeedsAttention(RedDotType.ActivityWheel)));
        // The player keeps the prize even if the window is closed before the beam stops.
        wheel.Refresh();
        player.Game.Press<ActivityWheelUI>("Btn_Draw");
        player.Game.Press<ActivityWheelUI>("Btn_Close");
        player.Game.TakeRewards();
        player.CloseAndRestart(TimeSpan.FromDays(1));
        // A new day clears the points and brings one spin, so SpinsLeft is 1 even at 0 points.
        Assert.Equal((0, 1, TaskState.Unreached), (TasksControl.ActivityPoints, TasksControl.SpinsLeft, TasksControl.GetQuestState(TimedQuest)));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void TheBadgesOfOtherTaskTabsUpdateAtOnce()
    {
        WinMission(1003);
        // Sets the counter of claimed daily tasks one below an achievement's goal. Claiming a
        // single task then reaches it, so the badge of the achievement tab has to change while the
        // tab of daily tasks is open.
        PlayDataControl.I.SetData(
            nameof(PlayEvent.A_DailyTaskObtain),
            AchievementDictionary.GetParamList().Find(static level => level.key == nameof(PlayEvent.A_DailyTaskObtain))!.progress - 1);
        FinishQuest(DailyQuestDictionary.GetParamList()[0]);
        UIModule.Show<TasksUI>(TaskType.DailyTask);
        player.Game.Press<TasksUI>("Btn_ObtainAll");
        player.Game.TakeRewards();
        Assert.Equal("1", GetBadgeText("T_Achievement"));
        // A task leads to the window with the rewards for time away, and the window of the tasks stays open below it.
        HangupControl.I.ShowGetHangupUI(60);
        player.Game.TakeRewards();
        player.Game.RunFrames(30);
        // Taking the rewards for time away finishes a daily task, and the tab must show it
        // although the window was not opened again.
        Assert.Equal("1", GetBadgeText("T_DailyTask"));

        // Inactive badges are searched, too, so a hidden badge fails the comparison of its text
        // and not the search.
        static string GetBadgeText(string tab)
            => WindowActions.FindWindow<TasksUI>()!.Get(tab).GetComponentInChildren<KitBadge>(includeInactive: true)!.Content;
    }

    [Fact]
    public void TheGoButtonOfATaskOpensTheRightScreen()
    {
        WinMission(1003);
        foreach (var (screen, isThere) in new (UIEnum, Func<bool>)[]
        {
            (UIEnum.ShipCustomUI, static () => WindowActions.FindWindow<ShipCustomUI>() is not null),
            (UIEnum.SelectMissionUI, static () => TapHitTest.FindTapPosition(WindowActions.FindWindow<UserStateUI>()!.Get("btn_set")) is not null),
        })
        {
            UIModule.Show<TasksUI>(TaskType.DailyTask);
            player.Game.RunUntil(static () => WindowActions.FindWindow<TasksUI>() is not null);
            // The cells stand in the order of GetDailyQuestDetail, so the place of the task's id
            // is also the place of its cell. At least one listed task must lead to the screen, or
            // FindIndex gives -1 and the access fails.
            var place = TasksControl.GetDailyQuestDetail().FindIndex(id => DailyQuestDictionary.GetParam(id)!.JumpId == JumpUICheck.FindByScreen(screen)!.id);
            var way = WindowActions.FindWindow<TasksUI>()!.Cells<DailyTaskItem>("Content_T")[place].Get("Btn_Go");
            player.Game.RunUntil(() => TapHitTest.FindTapPosition(way) is not null);
            player.Game.Tap(way);
            // Waits for both conditions: the screen is there, and the tasks window has closed
            // behind it.
            player.Game.RunUntil(() => isThere() && UIModule.GetUI<TasksUI>() is null);
        }

        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void ATimedTaskFinishesWhileNobodyPlaysAndPaysOnce()
    {
        WinMission(1003);
        TasksControl.StartTimedQuest(TimedQuest);
        player.CloseAndRestart(TimeSpan.FromSeconds(TimedQuest.time / 2));
        // Starting a running task again must not reset its time. For a task of 600 seconds, 300
        // have passed here, and the next restart adds 301. With a reset, the task would still be
        // running then.
        TasksControl.StartTimedQuest(TimedQuest);
        Assert.Equal(TaskState.Running, TasksControl.GetQuestState(TimedQuest));
        Assert.InRange(TasksControl.GetQuestSecondsLeft(TimedQuest), 1, TimedQuest.time / 2);
        player.CloseAndRestart(TimeSpan.FromSeconds(TimedQuest.time / 2 + 1));
        Assert.Equal(TaskState.Reached, TasksControl.GetQuestState(TimedQuest));
        // The three claims together may bring the task's points once.
        TasksControl.ObtainDailyTask(TimedQuest);
        TasksControl.ObtainDailyTask(TimedQuest);
        TasksControl.ObtainAllDailyTasks();
        Assert.Equal((TaskState.Claimed, TimedQuest.activeUp), (TasksControl.GetQuestState(TimedQuest), TasksControl.ActivityPoints));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void ATimedTaskFinishedDuringSleepLeavesOtherTasksUnchanged()
    {
        WinMission(1003);
        TasksControl.StartTimedQuest(TimedQuest);
        UIModule.Show<TasksUI>(TaskType.DailyTask);
        player.Game.RunUntil(static () => WindowActions.FindWindow<TasksUI>() is not null);
        var cells = WindowActions.FindWindow<TasksUI>()!.Cells<DailyTaskItem>("Content_T");
        // Moves the device's clock on while the game stays open, as sleep does, so the task ends
        // without a restart.
        Runtime.Current.Device.UtcNow += TimeSpan.FromSeconds(TimedQuest.time);
        CountdownControl.I.RefreshTimeScale();
        player.Game.RunFrames(130);
        // The control already lists the finished task first, while the cells of the open window
        // keep their order. A cell filled by its new place would show the data of another task.
        Assert.Equal(TimedQuest.id, TasksControl.GetDailyQuestDetail()[0]);
        // In the open window, the finished task keeps its place, and all others still show their counts.
        Assert.Single(cells, static cell => !cell.Get<Text>("Txt_Jd").Content.Contains('/'));
    }

    [Fact]
    public void AWheelWithoutWeightsUsesUpNoSpin()
    {
        // Stores the points that the wheel needs, so no tasks have to be finished for it.
        DailyDataManager.Instance.SetData(StrConst.ActivityLevelData, TasksControl.RequiredWheelPoints);
        // The table is shared by all tests in the process, so its weights are kept here and put
        // back in the finally block, even if a check fails.
        var weights = ActivityWheelDictionary.GetParamList().ConvertAll(static field => field.RWeight);
        try
        {
            ActivityWheelDictionary.GetParamList().ForEach(static field => field.RWeight = 0);
            // Spin runs before SpinsLeft is read, so the 1 shows that the failed draw cost
            // nothing.
            Assert.Equal((null, 1), (TasksControl.Spin(), TasksControl.SpinsLeft));
            // Now only the third field of the wheel can be drawn.
            ActivityWheelDictionary.GetParamList()[2].RWeight = 1;
            // Spin returns a place counted from 0, so the third field is 2.
            Assert.Equal(2, TasksControl.Spin());
        }
        finally
        {
            foreach (var (place, field) in ActivityWheelDictionary.GetParamList().Index())
                field.RWeight = weights[place];
        }
    }

    [Fact]
    public void AllReachedLevelsOfAnAchievementAreClaimedTogether()
    {
        WinMission(1003);
        var line = AchievementDictionary.GetParamList().Where(static level => level.MainID == 1).ToArray();
        // The levels of a line share one counter. Setting it to the third level's goal reaches the
        // first three levels at once and leaves the fourth open.
        PlayDataControl.I.SetData(line[0].key, line[2].progress);
        Assert.True(NeedsAttention(RedDotType.Achievement_Finish));
        UIModule.Show<TasksUI>(TaskType.Achievement);
        player.Game.Press<TasksUI>("Btn_ObtainAll");
        // The claim has been made, but its rewards still wait, so this is the stock before they
        // are added.
        var held = UserItemControl.I.GetItemNum(Diamonds);
        player.Game.TakeRewards();
        Assert.Equal(
            (held + line[..3].Sum(static level => level.reward[1]), 3),
            (UserItemControl.I.GetItemNum(Diamonds), PlayDataControl.I.GetData("A_AchievementObtain")));
        Assert.Equal((TaskState.Unreached, false), (TasksControl.GetAchievementState(line[3]), NeedsAttention(RedDotType.Achievement_Finish)));
        Assert.Contains(line[3].id, TasksControl.GetAchievementDetail());

        // When all achievements of a line are taken, the last one stays in the list.
        PlayDataControl.I.SetData(line[0].key, line[^1].progress);
        TasksControl.ObtainAllAchievements();
        Assert.Equal(line[^1].id, TasksControl.GetAchievementDetail()[^1]);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void HistoryGoalsPayOnceAtHomeAndAreSeparateForEachAccount()
    {
        var first = GameHistoryDictionary.GetParamList()[0];
        PlayDataControl.I.SetData(first.HistoryKey, first.progress);
        // This check comes before the missions on purpose: a goal whose counter is already full
        // must not be noted yet, and must still pay after the missions are won.
        GameHistoryControl.I.CheckFinish();
        // Before the first missions are won there are no goals, so none may be reported as reached.
        Assert.Empty(GameHistoryControl.I.GetAllEnableHistory());
        WinMission(1003);
        player.CloseAndRestart();
        player.Game.RunUntil(static () => WindowActions.FindWindow<UniversalRewardUI>() is not null);
        // The window opens without a press, so it tells what the reward is for.
        Assert.Equal("One more page of your story: Win 3 missions", WindowActions.FindWindow<UniversalRewardUI>()!.Get<Text>("Txt_Tips").Content);
        Assert.Equal("One more page of your story: Win 3 missions · Raise ships by 5 levels", GameHistoryControl.DescribeReachedGoals("1,2"));
        // Two goals are named one by one, but four are given as a number.
        Assert.Equal("4 more pages of your story", GameHistoryControl.DescribeReachedGoals("1,2,3,4"));
        // The var pattern matches any value, so it serves to name the package; the empty list
        // after the colon is not reached.
        Assert.Equal(first.reward, Assert.Single(TempDataManager.Instance.GetMyTempPackages()) is var package ? [package.mItemID, package.mItemNum] : []);
        player.Game.TakeRewards();
        Assert.Equal((TaskState.Claimed, 2), (GameHistoryControl.GetGoalState(first), GameHistoryControl.I.GetLatestHistory()));
        // Collecting again after the reward was taken must create no new package.
        GameHistoryControl.I.OneClickCollections();
        Assert.Empty(TempDataManager.Instance.GetMyTempPackages());
        // A second account must see the goal as unreached and begin at the first page, whatever
        // the first account has claimed.
        player.CloseAndRestart(user: "2");
        Assert.Equal((TaskState.Unreached, 1), (GameHistoryControl.GetGoalState(first), GameHistoryControl.I.GetLatestHistory()));
        Assert.Empty(player.Game.Errors);
    }

    private static SceneObject GetBox(int place) => WindowActions.FindWindow<TasksUI>()!.Cells<ActivityLevelItem>("Boxes")[place].Get("Box");

    private static bool NeedsAttention(RedDotType type) => RedDotCtr.I.GetBadge([type]).NeedsAttention;

    /// <summary>
    /// Writes the finished state of this one mission and leaves those before it unchanged, unlike
    /// PassCheckTests.WinMissionsUpTo.
    /// </summary>
    private static void WinMission(int mission) => PlayDataManager.Instance.SetData(StrConst.P_M2 + mission, (int)MissionFinishState.Pass);

    /// <summary>
    /// A timed task must be started before it can be finished. Any other task gets its full goal
    /// added to its counter, so it is reached whatever the counter held before.
    /// </summary>
    private static void FinishQuest(DailyQuest quest)
    {
        if (TasksControl.IsTimedQuest(quest))
        {
            TasksControl.StartTimedQuest(quest);
            TasksControl.FinishTimedQuest(quest);
        }
        else
        {
            PlayDataControl.I.AddData(quest.key, quest.progress);
        }
    }
}

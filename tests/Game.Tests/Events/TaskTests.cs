using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class TaskTests : IDisposable
{
    private readonly PlayerRun player = new(new DateTime(2026, 3, 2, 10, 0, 0, DateTimeKind.Utc));

    private static TasksControl Tasks => TasksControl.I;

    private static UIModule Windows => FerroxEntry.GetModule<UIModule>();

    private static DailyQuest Clocks => DailyQuestDictionary.GetParamList().Find(TasksControl.IsTimedQuest)!;

    public void Dispose() => player.Dispose();

    [Fact]
    public void SixTasksOpenThreeBoxesAndTurnTheWheel()
    {
        Win(1003);
        Assert.False(Calls(RedDotType.Quest_Finish));
        // Leaves out the two tasks that bring most points, because the points of all other tasks are enough.
        foreach (var quest in DailyQuestDictionary.GetParamList().OrderByDescending(static quest => quest.activeUp).Skip(2))
            Finish(quest);
        Assert.True(Calls(RedDotType.Quest_Finish));
        Windows.Show<TasksUI>(TaskType.DailyTask);
        player.Game.Press<TasksUI>("Btn_ObtainAll");
        player.Game.TakeRewards();
        Assert.Equal((100, false, true), (TasksControl.ActivityPoints, Calls(RedDotType.Quest_Finish), Calls(RedDotType.ActivityLevel)));

        var held = UserItemControl.I.GetItemNum(Diamonds);
        player.Game.FrameUntil(static () => Finger.FindTapPosition(BoxAt(0)) is not null);
        player.Game.Tap(BoxAt(0));
        player.Game.TakeRewards();
        // Once the rewards of all tasks are taken, the same button takes the boxes.
        player.Game.Press<TasksUI>("Btn_ObtainAll");
        player.Game.TakeRewards();
        Assert.Equal(held + 5, UserItemControl.I.GetItemNum(Diamonds));
        // Once the boxes are taken, too, the button opens the wheel, as the wheel's lantern does.
        player.Game.Press<TasksUI>("Btn_ObtainAll");
        player.Game.Press<ActivityWheelUI>("Btn_Close");
        player.Game.FrameUntil(() => Finger.FindTapPosition(BoxAt(TasksControl.WheelBoxIndex)) is not null);
        player.Game.Tap(BoxAt(TasksControl.WheelBoxIndex));
        player.Game.Press<ActivityWheelUI>("Btn_Draw");
        var won = Assert.Single(TempDataManager.Instance.GetMyTempPackages());
        player.Game.FrameUntil(static () => WindowHands.Find<UniversalRewardUI>() is not null);
        var wheel = WindowHands.Find<ActivityWheelUI>()!;
        Assert.Equal(
            (won.mItemID, 0, false),
            (ActivityWheelDictionary.GetParamList()[wheel.Lantern.Lit].RId, TasksControl.SpinsLeft, Calls(RedDotType.ActivityLevel)));
        player.Game.TakeRewards();

        // A video brings one more spin of the wheel, but only once a day.
        Assert.Null(Tasks.Spin());
        Tasks.AddVideoSpin();
        Tasks.AddVideoSpin();
        Assert.Equal((1, true), (TasksControl.SpinsLeft, Calls(RedDotType.ActivityWheel)));
        // The player keeps the prize even if the window is closed before the beam stops.
        wheel.Refresh();
        player.Game.Press<ActivityWheelUI>("Btn_Draw");
        player.Game.Press<ActivityWheelUI>("Btn_Close");
        player.Game.TakeRewards();
        player.Return(TimeSpan.FromDays(1));
        Assert.Equal((0, 1, TaskState.Open), (TasksControl.ActivityPoints, TasksControl.SpinsLeft, TasksControl.GetQuestState(Clocks)));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void TheBadgesOfOtherTaskTabsUpdateAtOnce()
    {
        Win(1003);
        PlayDataControl.I.SetData(
            nameof(PlayEvent.A_DailyTaskObtain),
            AchievementDictionary.GetParamList().Find(static level => level.key == nameof(PlayEvent.A_DailyTaskObtain))!.progress - 1);
        Finish(DailyQuestDictionary.GetParamList()[0]);
        Windows.Show<TasksUI>(TaskType.DailyTask);
        player.Game.Press<TasksUI>("Btn_ObtainAll");
        player.Game.TakeRewards();
        Assert.Equal("1", BadgeOf("T_Achievement"));
        // A task leads to the window with the rewards for time away, and the window of the tasks stays open below it.
        HangupControl.I.ShowGetHangupUI(60);
        player.Game.TakeRewards();
        player.Game.Frame(30);
        Assert.Equal("1", BadgeOf("T_DailyTask"));

        static string BadgeOf(string tab) => WindowHands.Find<TasksUI>()!.Get(tab).GetComponentInChildren<KitBadge>(includeInactive: true)!.Content;
    }

    [Fact]
    public void TheGoButtonOfATaskOpensTheRightScreen()
    {
        Win(1003);
        foreach (var (screen, isThere) in new (UIEnum, Func<bool>)[]
        {
            (UIEnum.ShipCustomUI, static () => WindowHands.Find<ShipCustomUI>() is not null),
            (UIEnum.SelectMissionUI, static () => Finger.FindTapPosition(WindowHands.Find<UserStateUI>()!.Get("btn_set")) is not null),
        })
        {
            Windows.Show<TasksUI>(TaskType.DailyTask);
            player.Game.FrameUntil(static () => WindowHands.Find<TasksUI>() is not null);
            var place = Tasks.GetDailyQuestDetail().FindIndex(id => DailyQuestDictionary.GetParam(id)!.JumpId == JumpUICheck.FindByScreen(screen)!.id);
            var way = WindowHands.Find<TasksUI>()!.Cells<DailyTaskItem>("Content_T")[place].Get("Btn_Go");
            player.Game.FrameUntil(() => Finger.FindTapPosition(way) is not null);
            player.Game.Tap(way);
            player.Game.FrameUntil(() => isThere() && Windows.GetUI<TasksUI>() is null);
        }

        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void ATimedTaskFinishesWhileNobodyPlaysAndPaysOnce()
    {
        Win(1003);
        Tasks.StartTimedQuest(Clocks);
        player.Return(TimeSpan.FromSeconds(Clocks.time / 2));
        Tasks.StartTimedQuest(Clocks);
        Assert.Equal(TaskState.Running, TasksControl.GetQuestState(Clocks));
        Assert.InRange(TasksControl.GetSecondsLeft(Clocks), 1, Clocks.time / 2);
        player.Return(TimeSpan.FromSeconds(Clocks.time / 2 + 1));
        Assert.Equal(TaskState.Reached, TasksControl.GetQuestState(Clocks));
        Tasks.ObtainDailyTask(Clocks);
        Tasks.ObtainDailyTask(Clocks);
        Tasks.ObtainAllDailyTasks();
        Assert.Equal((TaskState.Taken, Clocks.activeUp), (TasksControl.GetQuestState(Clocks), TasksControl.ActivityPoints));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void ATimedTaskFinishedDuringSleepLeavesOtherTasksUnchanged()
    {
        Win(1003);
        Tasks.StartTimedQuest(Clocks);
        Windows.Show<TasksUI>(TaskType.DailyTask);
        player.Game.FrameUntil(static () => WindowHands.Find<TasksUI>() is not null);
        var cells = WindowHands.Find<TasksUI>()!.Cells<DailyTaskItem>("Content_T");
        Runtime.Current.Device.UtcNow += TimeSpan.FromSeconds(Clocks.time);
        CountdownControl.I.RefreshTimeScale();
        player.Game.Frame(130);
        Assert.Equal(Clocks.id, Tasks.GetDailyQuestDetail()[0]);
        // In the open window, the finished task keeps its place, and all others still show their counts.
        Assert.Single(cells, static cell => !cell.Get<Text>("Txt_Jd").Content.Contains('/'));
    }

    [Fact]
    public void AWheelWithoutWeightsUsesUpNoSpin()
    {
        DailyDataManager.Instance.SetData(StrConst.ActivityLevelData, TasksControl.RequiredWheelPoints);
        var weights = ActivityWheelDictionary.GetParamList().ConvertAll(static field => field.RWeight);
        try
        {
            ActivityWheelDictionary.GetParamList().ForEach(static field => field.RWeight = 0);
            Assert.Equal((null, 1), (Tasks.Spin(), TasksControl.SpinsLeft));
            // Now only the third field of the wheel can be drawn.
            ActivityWheelDictionary.GetParamList()[2].RWeight = 1;
            Assert.Equal(2, Tasks.Spin());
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
        Win(1003);
        var line = AchievementDictionary.GetParamList().Where(static level => level.MainID == 1).ToArray();
        PlayDataControl.I.SetData(line[0].key, line[2].progress);
        Assert.True(Calls(RedDotType.Achievement_Finish));
        Windows.Show<TasksUI>(TaskType.Achievement);
        player.Game.Press<TasksUI>("Btn_ObtainAll");
        var held = UserItemControl.I.GetItemNum(Diamonds);
        player.Game.TakeRewards();
        Assert.Equal(
            (held + line[..3].Sum(static level => level.reward[1]), 3),
            (UserItemControl.I.GetItemNum(Diamonds), PlayDataControl.I.GetData("A_AchievementObtain")));
        Assert.Equal((TaskState.Open, false), (TasksControl.GetAchievementState(line[3]), Calls(RedDotType.Achievement_Finish)));
        Assert.Contains(line[3].id, Tasks.GetAchievementDetail());

        // When all achievements of a line are taken, the last one stays in the list.
        PlayDataControl.I.SetData(line[0].key, line[^1].progress);
        Tasks.ObtainAllAchievements();
        Assert.Equal(line[^1].id, Tasks.GetAchievementDetail()[^1]);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void HistoryGoalsPayOnceAtHomeAndAreSeparateForEachAccount()
    {
        var first = GameHistoryDictionary.GetParamList()[0];
        PlayDataControl.I.SetData(first.HistoryKey, first.progress);
        GameHistoryControl.I.CheckFinish();
        // Before the first missions are won there are no goals, so none may be reported as reached.
        Assert.Empty(GameHistoryControl.I.GetAllEnableHistory());
        Win(1003);
        player.Return();
        player.Game.FrameUntil(static () => WindowHands.Find<UniversalRewardUI>() is not null);
        // The window opens without a press, so it tells what the reward is for.
        Assert.Equal("One more page of your story: Win 3 missions", WindowHands.Find<UniversalRewardUI>()!.Get<Text>("Txt_Tips").Content);
        Assert.Equal("One more page of your story: Win 3 missions · Raise ships by 5 levels", GameHistoryControl.DescribeReachedGoals("1,2"));
        Assert.Equal("4 more pages of your story", GameHistoryControl.DescribeReachedGoals("1,2,3,4"));
        Assert.Equal(first.reward, Assert.Single(TempDataManager.Instance.GetMyTempPackages()) is var package ? [package.mItemID, package.mItemNum] : []);
        player.Game.TakeRewards();
        Assert.Equal((TaskState.Taken, 2), (GameHistoryControl.GetState(first), GameHistoryControl.I.GetLatestHistory()));
        GameHistoryControl.I.OneClickCollections();
        Assert.Empty(TempDataManager.Instance.GetMyTempPackages());
        player.Return(user: "2");
        Assert.Equal((TaskState.Open, 1), (GameHistoryControl.GetState(first), GameHistoryControl.I.GetLatestHistory()));
        Assert.Empty(player.Game.Errors);
    }

    private static SceneObject BoxAt(int place) => WindowHands.Find<TasksUI>()!.Cells<ActivityLevelItem>("Boxes")[place].Get("Box");

    private static bool Calls(RedDotType type) => RedDotCtr.I.GetBadge([type]).Calls;

    private static void Win(int mission) => PlayDataManager.Instance.SetData(StrConst.P_M2 + mission, (int)MissionFinishState.Pass);

    private static void Finish(DailyQuest quest)
    {
        if (TasksControl.IsTimedQuest(quest))
        {
            Tasks.StartTimedQuest(quest);
            Tasks.FinishTimedQuest(quest);
        }
        else
        {
            PlayDataControl.I.AddData(quest.key, quest.progress);
        }
    }
}

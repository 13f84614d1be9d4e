/*
 * Shows one of three task lists and a single button that takes all rewards of the selected tab.
 * SelectTab switches the content and calls RefreshUI, which fills the list and sets the button
 * from the result. The state of the tasks stays in TasksControl and GameHistoryControl; the window
 * holds only the selected tab and the row order. Rows that claim a reward ask TasksControl to
 * refresh the window.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// The window with the tasks of the day, the goals that lead the player through the game, and the achievements. Opened with the <see cref="TaskType"/> of the
/// first tab to show.
/// </summary>
public sealed class TasksUI : UIOrderBase
{
    /// <summary>
    /// Ties each tab type to its toggle and its content node. A new type also needs a branch in
    /// RefreshUI, where unknown types show the daily tasks, and in ObtainAllOrOpenWheel, where they
    /// take the game history rewards.
    /// </summary>
    private static readonly (TaskType Type, string Tab, string Content)[] Pages =
    [
        (TaskType.DailyTask, "T_DailyTask", "Content_DailyTask"),
        (TaskType.GameHistory, "T_GameHistory", "Content_GameHistory"),
        (TaskType.Achievement, "T_Achievement", "Content_Achievement"),
    ];

    /// <summary>
    /// Replaced on each change of tab, so that no row order carries over from one list to another.
    /// </summary>
    private StableRowOrder rows = new();

    public TasksUI() => Weight = 50;

    public TaskType CurrentTab { get; private set; }

    private static TasksControl Tasks => TasksControl.I;

    private static GameHistoryControl GameHistoryControl => GameHistoryControl.I;

    // The tab with the tasks of the day also has the wheel. Once all other rewards of the tab are taken, the button that takes everything leads there.
    private bool ClaimAllOpensWheel => CurrentTab == TaskType.DailyTask && TasksControl.CanSpin && !HasClaimableDailyReward;

    /// <summary>
    /// The wheel box is left out, because the claim-all button opens the wheel instead of claiming
    /// that box. Counting it here would keep ClaimAllOpensWheel false.
    /// </summary>
    private static bool HasClaimableDailyReward => Tasks.CheckDailyTasksRedDot() || Tasks.GetClaimableBoxesWithoutWheel().Count > 0;

    /// <summary>Updates the selected tab. Called when the player has started or done a task, or taken a reward.</summary>
    public void RefreshUI()
    {
        // Each of these methods fills its list and also returns whether it holds a reward to take.
        var isAnyReached = CurrentTab switch
        {
            TaskType.GameHistory => ShowHistory(),
            TaskType.Achievement => ShowAchievements(),
            _ => ShowDailyTasks(),
        };
        var button = Get<KitButton>("Btn_ObtainAll");
        if (isAnyReached || ClaimAllOpensWheel)
        {
            button.UnlockAndSetLook(ButtonLook.Take);
            Get<LocalisedText>("TakeAllWords").Key = isAnyReached ? "Tasks_TakeAll" : "Tasks_Turn";
        }
        else
        {
            button.Lock(LangText.GetText(CurrentTab == TaskType.DailyTask && Tasks.HasClaimedAllTasks ? "Tasks_Tomorrow" : "noReward"));
        }
    }

    public override void OnWakeup() => RefreshUI();

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_Back").AddClick(CloseSelf);
        Get<Button>("Btn_ObtainAll").AddClick(ObtainAllOrOpenWheel);
        Get<Button>("Btn_LuckyWheel").AddClick(static () => UIModule.Show<ActivityWheelUI>());
        GameHistoryControl.CheckFinish();
        var first = GetInitialTab();
        foreach (var page in Pages)
            Get<Toggle>(page.Tab).Changed.Add(isOn =>
            {
                if (isOn)
                    SelectTab(page.Type);
            });
        // The handlers are already attached, so this may select the tab through Changed. The
        // direct call below covers a toggle that was on from the start and reports no change; if
        // the tab is already selected, it returns at once.
        Get<Toggle>(Array.Find(Pages, page => page.Type == first).Tab).IsOn = true;
        SelectTab(first);
    }

    /// <summary>
    /// The tab passed by the caller wins. With TaskType.None, the game history is chosen if
    /// GetLatestHistory returns an id other than 0, and the daily tasks otherwise.
    /// </summary>
    private TaskType GetInitialTab()
    {
        var wanted = GetArg<TaskType>();
        if (wanted != TaskType.None)
            return wanted;
        return GameHistoryControl.GetLatestHistory() != 0 ? TaskType.GameHistory : TaskType.DailyTask;
    }

    private void SelectTab(TaskType type)
    {
        // Selecting the current tab again must not discard the row order.
        if (type == CurrentTab)
            return;
        CurrentTab = type;
        rows = new StableRowOrder();
        foreach (var page in Pages)
            Get(page.Content).SetActive(page.Type == type);
        RefreshUI();
    }

    private bool ShowDailyTasks()
    {
        var points = TasksControl.ActivityPoints;
        Get<Text>("Txt_NowP").Content = LangText.GetFormat("Tasks_Points", points);
        Get<KitBar>("Img_jindudi").Show((float)points / TasksControl.RequiredWheelPoints);
        // Boxes are placed on the same scale as the fill of the bar. On a bar 500 wide with 100
        // points required, a box for 40 points stands at 500 * 40 / 100 = 200.
        var way = Get("Img_jindudi").RectTransform.Rect.Width;
        Cells<ActivityLevelItem>("Boxes").Show(Tasks.GetActivityLevelDetail().Select(ActivityLevelDictionary.GetParam).OfType<ActivityLevel>(), (cell, box) =>
        {
            cell.SetData(box);
            cell.rectTransform.AnchoredPosition = new Vector2(way * box.activity / TasksControl.RequiredWheelPoints, 0);
        });
        Cells<DailyTaskItem>("Content_T").Show(rows.KeepOrder(Tasks.GetDailyQuestDetail()), static (cell, id) => cell.SetData(id));
        return HasClaimableDailyReward;
    }

    private bool ShowHistory()
    {
        Cells<GameHistoryItem>("Content_GH").Show(rows.KeepOrder(GameHistoryControl.GetSortedGoalIds()), static (cell, id) => cell.SetData(id));
        return GameHistoryControl.GetAllEnableHistory().Count > 0;
    }

    private bool ShowAchievements()
    {
        // The order is kept by MainID and not by level id, so that levels of the same achievement
        // count as one row.
        var levels = rows.KeepOrder(Tasks.GetAchievementDetail(), static id => AchievementDictionary.GetParam(id)!.MainID);
        Cells<TaskDetailItem>("Content_A").Show(levels, static (cell, id) => cell.SetData(id));
        return Tasks.CheckAchievementRedDot();
    }

    private void ObtainAllOrOpenWheel()
    {
        // This must come before the daily branch, which would otherwise catch the tap, since the
        // wheel case also belongs to the daily tab. The condition is evaluated anew here, not
        // taken from the last drawn label.
        if (ClaimAllOpensWheel)
            UIModule.Show<ActivityWheelUI>();
        else if (CurrentTab == TaskType.Achievement)
            Tasks.ObtainAllAchievements();
        else if (CurrentTab == TaskType.DailyTask)
            Tasks.ObtainAllDailyTasks();
        else if (GameHistoryControl.GetAllEnableHistory() is { Count: > 0 } reached)
            GameHistoryControl.ObtainRewards(reached);
        else
            EasyFunction.ShowMessage(LangText.GetText("noReward"));
        RefreshUI();
    }
}

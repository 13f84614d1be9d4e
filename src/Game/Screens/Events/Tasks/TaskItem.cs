namespace Proj_pavik.UI.MainMenu;

/// <summary>A task in a list, with its progress and its rewards. A button leads to where the player can do the task, or takes the rewards.</summary>
public abstract class TaskItem : BaseItem
{
    private const float DoneAlpha = 0.45f;

    /// <summary>The id of the <see cref="JumpUICheck"/> row that leads to where the player can do the task.</summary>
    protected abstract int WayThere { get; }

    private UIEnum? PlaceThere => JumpUICheckDictionary.GetParam(WayThere)?.EnumCount;

    /// <summary>Gives the player the rewards of the task.</summary>
    protected abstract void Obtain();

    protected override void Awake()
    {
        Get<Button>("Btn_Available").AddClick(Obtain);
        Get<Button>("Btn_Go").AddClick(GoThere);
    }

    protected void ShowTask(string title, string icon, IReadOnlyList<UserItemData> rewards, TaskState state)
    {
        Get<Text>("Txt_Title").Content = title;
        Get<Image>("Img_Type").SetSpriteAuto(icon);
        Cells<BoxRewardItem>("RewardParent").Show(rewards);
        Get<KitLight>("Ground").IsLit = state == TaskState.Reached;
        Get("Ground").SetActive(state != TaskState.Taken);
        Get<CanvasGroup>("Contents").Alpha = state == TaskState.Taken ? DoneAlpha : 1;
        Get("Btn_Available").SetActive(state == TaskState.Reached);
        Get("HasObtain").SetActive(state == TaskState.Taken);
        Get("Btn_Go").SetActive(state == TaskState.Open && PlaceThere is not null);
        if (PlaceThere is not { } place)
            return;
        if (HomeControl.CheckJumpUI(place, showMessage: false))
            Get<KitButton>("Btn_Go").Show(ButtonLook.Plain);
        else
            Get<KitButton>("Btn_Go").Lock(PlayDataManager.GetNumber(HomeControl.GetUIUnlock(place)));
    }

    protected void ShowProgress(int done, int target)
    {
        Get<KitBar>("Img_Jd").Show((float)done / Math.Max(1, target));
        Get<Text>("Txt_Jd").Content = GoalCount.Write(done, target);
    }

    private void GoThere()
    {
        if (PlaceThere is not { } place || !HomeControl.CheckJumpUI(place, showMessage: true))
            return;
        if (HomeScreens.IsElsewhere(place))
            EasyFunction.TryCloseView<TasksUI>();
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, place);
    }
}

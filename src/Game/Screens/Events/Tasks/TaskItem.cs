namespace Proj_pavik.UI.MainMenu;

/// <summary>A task in a list, with its progress and its rewards. A button leads to where the player can do the task, or takes the rewards.</summary>
public abstract class TaskItem : BaseItem
{
    private const float DoneAlpha = 0.45f;

    /// <summary>The id of the <see cref="JumpUICheck"/> row that leads to where the player can do the task.</summary>
    protected abstract int TargetScreenRowId { get; }

    private UIEnum? TargetScreen => JumpUICheckDictionary.GetParam(TargetScreenRowId)?.EnumCount;

    /// <summary>Gives the player the rewards of the task.</summary>
    protected abstract void ObtainReward();

    protected override void Awake()
    {
        Get<Button>("Btn_Available").AddClick(ObtainReward);
        Get<Button>("Btn_Go").AddClick(OpenTargetScreen);
    }

    protected void ShowTask(string title, string icon, IReadOnlyList<UserItemData> rewards, TaskState state)
    {
        Get<Text>("Txt_Title").Content = title;
        Get<Image>("Img_Type").SetSpriteAuto(icon);
        Cells<BoxRewardItem>("RewardParent").Show(rewards);
        Get<KitIndicator>("Ground").IsLit = state == TaskState.Reached;
        Get("Ground").SetActive(state != TaskState.Claimed);
        Get<CanvasGroup>("Contents").Alpha = state == TaskState.Claimed ? DoneAlpha : 1;
        Get("Btn_Available").SetActive(state == TaskState.Reached);
        Get("HasObtain").SetActive(state == TaskState.Claimed);
        Get("Btn_Go").SetActive(state == TaskState.Unreached && TargetScreen is not null);
        if (TargetScreen is not { } screen)
            return;
        if (HomeControl.CheckJumpUI(screen, showMessage: false))
            Get<KitButton>("Btn_Go").UnlockAndSetLook(ButtonLook.Plain);
        else
            Get<KitButton>("Btn_Go").Lock(PlayDataManager.FormatMissionNumber(HomeControl.GetUIUnlock(screen)));
    }

    protected void ShowProgress(int done, int target)
    {
        Get<KitBar>("Img_Jd").Show((float)done / Math.Max(1, target));
        Get<Text>("Txt_Jd").Content = ProgressFormatter.Format(done, target);
    }

    private void OpenTargetScreen()
    {
        if (TargetScreen is not { } screen || !HomeControl.CheckJumpUI(screen, showMessage: true))
            return;
        if (HomeScreens.RequiresLeavingCurrentScreen(screen))
            EasyFunction.TryCloseView<TasksUI>();
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, screen);
    }
}

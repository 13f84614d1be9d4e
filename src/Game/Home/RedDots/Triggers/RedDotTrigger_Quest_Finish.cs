namespace Proj_pavik;

/// <summary>A task of the day waits to be taken.</summary>
[RedDot(RedDotType.Quest_Finish)]
public sealed class RedDotTrigger_Quest_Finish : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.AchievementUI, showMessage: false) && TasksControl.I.CheckDailyTasksRedDot();
}

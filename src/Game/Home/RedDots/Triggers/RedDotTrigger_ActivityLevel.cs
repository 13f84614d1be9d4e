namespace Proj_pavik;

/// <summary>The day's tasks have opened a box, or the wheel.</summary>
[RedDot(RedDotType.ActivityLevel)]
public sealed class RedDotTrigger_ActivityLevel : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.AchievementUI, showMessage: false) && TasksControl.I.CheckActivityLevelRedDot();
}

namespace Proj_pavik;

/// <summary>What the day's tasks have opened: boxes, and the wheel.</summary>
[RedDot(RedDotType.ActivityLevel)]
public sealed class RedDotTrigger_ActivityLevel : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.AchievementUI, showMessage: false) ? TasksControl.I.CountOpenBoxes() : 0;
}

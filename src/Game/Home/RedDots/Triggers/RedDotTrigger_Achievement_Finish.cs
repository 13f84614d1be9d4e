namespace Proj_pavik;

/// <summary>An achievement waits to be taken.</summary>
[RedDot(RedDotType.Achievement_Finish)]
public sealed class RedDotTrigger_Achievement_Finish : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.AchievementUI, showMessage: false) && TasksControl.I.CheckAchievementRedDot();
}

namespace Proj_pavik;

/// <summary>Counts the completed daily tasks whose reward can be taken.</summary>
[RedDot(RedDotType.Quest_Finish)]
public sealed class RedDotTrigger_Quest_Finish : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.AchievementUI, showMessage: false) ? TasksControl.I.GetCompleteTasks().Count : 0;
}

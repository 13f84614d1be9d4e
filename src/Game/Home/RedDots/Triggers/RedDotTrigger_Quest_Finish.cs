namespace Proj_pavik;

/// <summary>Tasks of the day that wait to be taken.</summary>
[RedDot(RedDotType.Quest_Finish)]
public sealed class RedDotTrigger_Quest_Finish : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.AchievementUI, showMessage: false) ? TasksControl.I.GetCompleteTasks().Count : 0;
}

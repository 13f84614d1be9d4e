namespace Proj_pavik;

/// <summary>Turns of the wheel that the day's tasks have brought.</summary>
[RedDot(RedDotType.ActivityWheel)]
public sealed class RedDotTrigger_ActivityWheel : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args) => TasksControl.CanSpin ? TasksControl.SpinsLeft : 0;
}

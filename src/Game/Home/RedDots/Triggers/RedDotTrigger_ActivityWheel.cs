namespace Proj_pavik;

/// <summary>Counts the turns of the wheel that the player has got for the day's tasks.</summary>
[RedDot(RedDotType.ActivityWheel)]
public sealed class RedDotTrigger_ActivityWheel : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args) => TasksControl.CanSpin ? TasksControl.SpinsLeft : 0;
}

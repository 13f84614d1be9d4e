namespace Proj_pavik;

/// <summary>The wheel of the day's tasks can be turned.</summary>
[RedDot(RedDotType.ActivityWheel)]
public sealed class RedDotTrigger_ActivityWheel : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => TasksControl.CanSpin;
}

namespace Proj_pavik;

/// <summary>A mission of the event that calls for ships waits to be claimed.</summary>
[RedDot(RedDotType.CosDailyMission)]
public sealed class RedDotTrigger_CosDailyMission : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => args is null && CallOfShipActControl.I.CheckDailyMission();
}

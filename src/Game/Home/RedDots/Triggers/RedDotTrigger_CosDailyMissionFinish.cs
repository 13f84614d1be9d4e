namespace Proj_pavik;

/// <summary>The same, also for a mission that was just done.</summary>
[RedDot(RedDotType.CosDailyMissionFinish)]
public sealed class RedDotTrigger_CosDailyMissionFinish : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => args is null && CallOfShipActControl.I.CheckDailyMissionFinish();
}

namespace Proj_pavik;

/// <summary>Shown while the player can take the reward of a daily mission in the event in which ships can be drawn.</summary>
[RedDot(RedDotType.CosDailyMissionFinish)]
public sealed class RedDotTrigger_CosDailyMissionFinish : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => args is null && CallOfShipActControl.I.CheckDailyMissionFinish();
}

namespace Proj_pavik;

/// <summary>Counts the daily missions whose reward can be taken, in the event in which ships can be drawn.</summary>
[RedDot(RedDotType.CosDailyMission)]
public sealed class RedDotTrigger_CosDailyMission : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args)
        => args is null && CallOfShipActControl.I.CheckDailyMissionFinish() ? CallOfShipActControl.I.CountClaimableDailyMissions() : 0;
}

namespace Proj_pavik;

/// <summary>Missions of the event that calls for ships that wait to be claimed.</summary>
[RedDot(RedDotType.CosDailyMission)]
public sealed class RedDotTrigger_CosDailyMission : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args) => args is null && CallOfShipActControl.I.CheckDailyMissionFinish() ? CallOfShipActControl.I.CountDailyMissions() : 0;
}

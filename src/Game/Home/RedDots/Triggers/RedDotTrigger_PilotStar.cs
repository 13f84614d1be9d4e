namespace Proj_pavik;

/// <summary>The bag pays for a pilot's next star.</summary>
[RedDot(RedDotType.PilotStar, IsGrowth = true)]
public sealed class RedDotTrigger_PilotStar : PilotRedDotTrigger
{
    protected override bool Check(PilotShowConfig pilot) => Pilots.CheckPilotCanUpStar(pilot.id);
}

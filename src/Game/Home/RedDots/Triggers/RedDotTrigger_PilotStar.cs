namespace Proj_pavik;

/// <summary>Shown while the bag contains enough for the next star of a pilot.</summary>
[RedDot(RedDotType.PilotStar, IsUpgradeHint = true)]
public sealed class RedDotTrigger_PilotStar : PilotRedDotTrigger
{
    protected override bool CheckPilot(PilotShowConfig pilot) => PilotControl.CheckPilotCanUpStar(pilot.id);
}

namespace Proj_pavik;

/// <summary>Shown while the bag contains enough for the next level of a pilot.</summary>
[RedDot(RedDotType.PilotLv, IsUpgradeHint = true)]
public sealed class RedDotTrigger_PilotLv : PilotRedDotTrigger
{
    protected override bool CheckPilot(PilotShowConfig pilot)
        => PilotControl.GetPilotData(pilot.id) is { } owned
            && !owned.IsLevelMax()
            && owned.GetPilotLevelConfig() is { } level && level.Exp <= PilotControl.GetTotalExp();
}

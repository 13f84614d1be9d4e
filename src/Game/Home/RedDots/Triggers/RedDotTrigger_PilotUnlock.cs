namespace Proj_pavik;

/// <summary>The bag pays for somebody new.</summary>
[RedDot(RedDotType.PilotUnlock)]
public sealed class RedDotTrigger_PilotUnlock : PilotRedDotTrigger
{
    protected override bool Check(PilotShowConfig pilot) => !Pilots.CheckOwnPilot(pilot.id) && UserItemControl.I.IsItemEnough(pilot.UnlockItems);
}

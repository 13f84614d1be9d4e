namespace Proj_pavik;

/// <summary>A mission of the pass waits to pay.</summary>
[StandIn("events"), RedDot(RedDotType.PassCheckMission)]
public sealed class RedDotTrigger_PassCheckMission : RedDotTriggerBase;

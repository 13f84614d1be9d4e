namespace Proj_pavik;

/// <summary>A level of the pass waits to pay.</summary>
[StandIn("events"), RedDot(RedDotType.PassCheckRwd)]
public sealed class RedDotTrigger_PassCheckRwd : RedDotTriggerBase;

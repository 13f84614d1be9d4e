namespace Proj_pavik;

/// <summary>A task of the day waits to pay.</summary>
[StandIn("events"), RedDot(RedDotType.Quest_Finish)]
public sealed class RedDotTrigger_Quest_Finish : RedDotTriggerBase;

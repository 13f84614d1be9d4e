namespace Proj_pavik;

/// <summary>An achievement waits to pay.</summary>
[StandIn("events"), RedDot(RedDotType.Achievement_Finish)]
public sealed class RedDotTrigger_Achievement_Finish : RedDotTriggerBase;

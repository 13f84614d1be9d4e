namespace Proj_pavik;

/// <summary>A gift for logging in waits.</summary>
[StandIn("events"), RedDot(RedDotType.Login_Reward)]
public sealed class RedDotTrigger_Login_Reward : RedDotTriggerBase;

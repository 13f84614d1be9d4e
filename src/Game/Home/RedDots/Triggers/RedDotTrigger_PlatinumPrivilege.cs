namespace Proj_pavik;

/// <summary>The privilege's reward of today waits.</summary>
[RedDot(RedDotType.PlatinumPrivilege)]
public sealed class RedDotTrigger_PlatinumPrivilege : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => DailyPackControl.I.GetPlatinumPrivilegeState() == 1;
}

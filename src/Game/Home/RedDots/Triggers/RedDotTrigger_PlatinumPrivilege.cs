namespace Proj_pavik;

/// <summary>The privilege's reward of today waits.</summary>
[RedDot(RedDotType.PlatinumPrivilege)]
public sealed class RedDotTrigger_PlatinumPrivilege : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.DP_VIP, showMessage: false) && DailyPackControl.I.GetPlatinumPrivilegeState() == 1 ? 1 : 0;
}

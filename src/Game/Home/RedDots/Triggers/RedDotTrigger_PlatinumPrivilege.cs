namespace Proj_pavik;

/// <summary>Shown while today's reward of the platinum privilege can be taken.</summary>
[RedDot(RedDotType.PlatinumPrivilege)]
public sealed class RedDotTrigger_PlatinumPrivilege : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.DP_VIP, showMessage: false) && DailyPackControl.I.GetPlatinumPrivilegeState() == 1 ? 1 : 0;
}

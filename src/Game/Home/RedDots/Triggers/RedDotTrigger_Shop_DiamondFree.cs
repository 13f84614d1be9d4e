namespace Proj_pavik;

/// <summary>Shown while the shop has free diamonds today. The reward of the platinum privilege counts as well, unless it has a page of its own.</summary>
[RedDot(RedDotType.Shop_DiamondFree)]
public sealed class RedDotTrigger_Shop_DiamondFree : CountingRedDotTrigger
{
    private static bool HasPrivilegeRewardWithoutOwnPage
        => !HomeControl.CheckJumpUI(UIEnum.DP_VIP, showMessage: false) && DailyPackControl.I.GetPlatinumPrivilegeState() == 1;

    public override int GetBadgeCount(RedDotArgsBase? args)
    {
        if (!HomeControl.CheckJumpUI(UIEnum.ShopUI, showMessage: false))
            return 0;
        return Math.Min(1, DailyDataControl.I.GetData(StrConst.FreeDiamondLastNum)) + (HasPrivilegeRewardWithoutOwnPage ? 1 : 0);
    }
}

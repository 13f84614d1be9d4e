namespace Proj_pavik;

/// <summary>Diamonds can still be had for nothing today, or the privilege's reward waits beside them, as long as that has no page of its own.</summary>
[RedDot(RedDotType.Shop_DiamondFree)]
public sealed class RedDotTrigger_Shop_DiamondFree : RedDotCounter
{
    private static bool HasReward => !HomeControl.CheckJumpUI(UIEnum.DP_VIP, showMessage: false) && DailyPackControl.I.GetPlatinumPrivilegeState() == 1;

    public override int CountRedDot(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.ShopUI, showMessage: false) ? Math.Min(1, DailyDataControl.I.GetData(StrConst.FreeDiamondLastNum)) + (HasReward ? 1 : 0) : 0;
}

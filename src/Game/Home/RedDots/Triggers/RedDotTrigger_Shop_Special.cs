namespace Proj_pavik;

/// <summary>What is free in the shop, as long as the player has not looked in for a while.</summary>
[RedDot(RedDotType.Shop_Special)]
public sealed class RedDotTrigger_Shop_Special : RedDotCounter
{
    private static readonly RedDotType[] Free = [RedDotType.Shop_DiamondFree, RedDotType.Shop_SupplyBoxFree, RedDotType.Shop_EquipmentBoxFree, RedDotType.PilotDraw];

    public override int CountRedDot(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.ShopUI, showMessage: false) && DailyDataControl.I.GetData(StrConst.RedDot_Shop_Special) > 0 ? RedDotCtr.I.GetSign(Free).Count : 0;
}

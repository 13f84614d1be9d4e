namespace Proj_pavik;

/// <summary>Something in the shop is free, and the player has not looked in for a while.</summary>
[RedDot(RedDotType.Shop_Special)]
public sealed class RedDotTrigger_Shop_Special : RedDotTriggerBase
{
    private static readonly RedDotType[] Free = [RedDotType.Shop_DiamondFree, RedDotType.Shop_SupplyBoxFree, RedDotType.Shop_EquipmentBoxFree];

    public override bool ShowRedDot(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.ShopUI, showMessage: false) && DailyDataControl.I.GetData(StrConst.RedDot_Shop_Special) > 0
            && RedDotCtr.I.GetSign(Free) != RedDotSign.None;
}

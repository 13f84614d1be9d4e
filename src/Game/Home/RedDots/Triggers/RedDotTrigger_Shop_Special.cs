namespace Proj_pavik;

/// <summary>What is free in the shop, as long as the player has not looked in for a while. For the free goods of a day one call is enough, so the shop is silent until he has those among the offers.</summary>
[RedDot(RedDotType.Shop_Special)]
public sealed class RedDotTrigger_Shop_Special : RedDotCounter
{
    private static readonly RedDotType[] Free = [RedDotType.Shop_DiamondFree, RedDotType.Shop_SupplyBoxFree, RedDotType.Shop_EquipmentBoxFree, RedDotType.PilotDraw];

    private static readonly RedDotType[] FreeOffers =
    [
        RedDotType.ADPack, RedDotType.WeekPack, RedDotType.reChargeRewardFree, RedDotType.PieceStore, RedDotType.PilotStore, RedDotType.LuckyDrawFree,
    ];

    public override int CountRedDot(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.ShopUI, showMessage: false) && DailyDataControl.I.GetData(StrConst.RedDot_Shop_Special) > 0 && !Array.Exists(FreeOffers, static offer => RedDotCtr.I.Check(offer))
            ? RedDotCtr.I.GetSign(Free).Count
            : 0;
}

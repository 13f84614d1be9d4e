namespace Proj_pavik;

/// <summary>Counts the free goods among the shop's daily goods and its gold.</summary>
[RedDot(RedDotType.Shop_Special)]
public sealed class RedDotTrigger_Shop_Special : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.ShopUI, showMessage: false) ? StoreControl.I.CountFreeGoods() : 0;
}

namespace Proj_pavik;

/// <summary>Goods of the day, and gold, that are free.</summary>
[RedDot(RedDotType.Shop_Special)]
public sealed class RedDotTrigger_Shop_Special : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.ShopUI, showMessage: false) ? StoreControl.I.CountFreeGoods() : 0;
}

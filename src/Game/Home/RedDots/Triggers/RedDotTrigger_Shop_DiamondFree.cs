namespace Proj_pavik;

/// <summary>Diamonds can still be had for nothing today.</summary>
[RedDot(RedDotType.Shop_DiamondFree)]
public sealed class RedDotTrigger_Shop_DiamondFree : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.ShopUI, showMessage: false) ? Math.Min(1, DailyDataControl.I.GetData(StrConst.FreeDiamondLastNum)) : 0;
}

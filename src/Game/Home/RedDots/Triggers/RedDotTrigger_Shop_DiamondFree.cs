namespace Proj_pavik;

/// <summary>Diamonds can still be had for nothing today.</summary>
[RedDot(RedDotType.Shop_DiamondFree)]
public sealed class RedDotTrigger_Shop_DiamondFree : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.ShopUI, showMessage: false) && DailyDataControl.I.GetData(StrConst.FreeDiamondLastNum) > 0;
}

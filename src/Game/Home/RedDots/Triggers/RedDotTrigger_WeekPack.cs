namespace Proj_pavik;

/// <summary>A pack of the shop is free today.</summary>
[RedDot(RedDotType.WeekPack)]
public sealed class RedDotTrigger_WeekPack : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.DP_PayPack, showMessage: false) && DailyPackControl.I.GetDailyFreePackCount(DailyPackControl.PacksForSale) > 0;
}

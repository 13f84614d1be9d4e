namespace Proj_pavik;

/// <summary>Counts the packs of the shop that are free today.</summary>
[RedDot(RedDotType.WeekPack)]
public sealed class RedDotTrigger_WeekPack : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.DP_PayPack, showMessage: false) ? DailyPackControl.I.GetDailyFreePackCount(DailyPackControl.PacksForSale) : 0;
}

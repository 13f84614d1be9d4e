namespace Proj_pavik;

/// <summary>Counts the packs of the shop that are free today.</summary>
[RedDot(RedDotType.WeekPack)]
public sealed class RedDotTrigger_WeekPack : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.DP_PayPack, showMessage: false) ? DailyPackControl.I.GetDailyFreePackCount(DailyPackControl.SalePackType) : 0;
}

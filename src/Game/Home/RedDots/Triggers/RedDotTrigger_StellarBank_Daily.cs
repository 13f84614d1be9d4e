namespace Proj_pavik;

/// <summary>Steps that purchases have filled.</summary>
[RedDot(RedDotType.StellarBank_Daily)]
public sealed class RedDotTrigger_StellarBank_Daily : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.DailyPackageUI, showMessage: false) ? DailyPackControl.I.CountSteps(DailyPackControl.StepsOfPurchases) : 0;
}

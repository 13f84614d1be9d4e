namespace Proj_pavik;

/// <summary>A step that purchases fill waits to be taken.</summary>
[RedDot(RedDotType.StellarBank_Daily)]
public sealed class RedDotTrigger_StellarBank_Daily : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.StellarBank, showMessage: false) && DailyPackControl.I.CheckHasAbleObtain(DailyPackControl.StepsOfPurchases);
}

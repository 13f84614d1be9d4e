namespace Proj_pavik;

/// <summary>A step of the third track waits to be taken, where the tables have one.</summary>
[RedDot(RedDotType.StellarBank_Week)]
public sealed class RedDotTrigger_StellarBank_Week : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.StellarBank, showMessage: false) && DailyPackControl.I.CheckHasAbleObtain(2);
}

namespace Proj_pavik;

/// <summary>A step that the day's videos fill waits to be taken.</summary>
[RedDot(RedDotType.StellarBank_AD)]
public sealed class RedDotTrigger_StellarBank_AD : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.StellarBank, showMessage: false) && DailyPackControl.I.CheckHasAbleObtain(DailyPackControl.StepsOfVideos);
}

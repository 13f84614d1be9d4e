namespace Proj_pavik;

/// <summary>Steps that the day's videos have filled.</summary>
[RedDot(RedDotType.StellarBank_AD)]
public sealed class RedDotTrigger_StellarBank_AD : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.DailyPackageUI, showMessage: false) ? DailyPackControl.I.CountSteps(DailyPackControl.StepsOfVideos) : 0;
}

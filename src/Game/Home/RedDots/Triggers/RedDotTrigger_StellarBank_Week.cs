namespace Proj_pavik;

/// <summary>Steps of the third track that are filled, where the tables have one.</summary>
[RedDot(RedDotType.StellarBank_Week)]
public sealed class RedDotTrigger_StellarBank_Week : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.DailyPackageUI, showMessage: false) ? DailyPackControl.I.CountSteps(2) : 0;
}

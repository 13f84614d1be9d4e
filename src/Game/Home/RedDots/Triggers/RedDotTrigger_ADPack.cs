namespace Proj_pavik;

/// <summary>Packs of the day that take no film.</summary>
[RedDot(RedDotType.ADPack)]
public sealed class RedDotTrigger_ADPack : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.DailyPackageUI, showMessage: false) ? DailyPackControl.I.CountFreePacks() : 0;
}

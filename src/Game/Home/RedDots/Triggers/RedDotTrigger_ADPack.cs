namespace Proj_pavik;

/// <summary>A pack of the day can still be had.</summary>
[RedDot(RedDotType.ADPack)]
public sealed class RedDotTrigger_ADPack : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.DailyPackageUI, showMessage: false) && DailyPackControl.I.CheckPackEnable(DailyPackControl.PacksOfDay);
}

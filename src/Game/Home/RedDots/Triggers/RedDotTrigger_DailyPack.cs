namespace Proj_pavik;

/// <summary>A video still counts for a pack of the week.</summary>
[RedDot(RedDotType.DailyPack)]
public sealed class RedDotTrigger_DailyPack : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.DP_WeeklyAD, showMessage: false) && DailyPackControl.I.CheckPackEnable(DailyPackControl.PacksOfWeek);
}

namespace Proj_pavik;

/// <summary>Shown while the player can still watch a video today for one of the week's packs.</summary>
[RedDot(RedDotType.DailyPack)]
public sealed class RedDotTrigger_DailyPack : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.DP_WeeklyAD, showMessage: false) && DailyPackControl.I.CheckPackEnable(DailyPackControl.WeeklyPackType);
}

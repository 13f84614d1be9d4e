namespace Proj_pavik;

/// <summary>Counts the daily packs that the player can get without watching a video.</summary>
[RedDot(RedDotType.ADPack)]
public sealed class RedDotTrigger_ADPack : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.DailyPackageUI, showMessage: false) ? DailyPackControl.I.CountClaimableFreePacks() : 0;
}

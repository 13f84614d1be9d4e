namespace Proj_pavik;

/// <summary>Counts the rewards that the player can take for watching a number of videos today.</summary>
[RedDot(RedDotType.StellarBank_AD)]
public sealed class RedDotTrigger_StellarBank_AD : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.DailyPackageUI, showMessage: false) ? DailyPackControl.I.CountClaimableSteps(DailyPackControl.VideoRewardTrack) : 0;
}

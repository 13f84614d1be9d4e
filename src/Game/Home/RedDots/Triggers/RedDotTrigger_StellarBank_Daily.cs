namespace Proj_pavik;

/// <summary>Counts the rewards that the player can take for the total of all purchases.</summary>
[RedDot(RedDotType.StellarBank_Daily)]
public sealed class RedDotTrigger_StellarBank_Daily : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.DailyPackageUI, showMessage: false)
            ? DailyPackControl.I.CountClaimableSteps(DailyPackControl.PurchaseRewardTrack)
            : 0;
}

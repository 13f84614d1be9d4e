namespace Proj_pavik;

/// <summary>Counts the rewards that the player can take for days with purchases.</summary>
[RedDot(RedDotType.reChargeRewardPaid)]
public sealed class RedDotTrigger_reChargeReward_Paid : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.DailyPackageUI, showMessage: false) ? DailyPackControl.I.CountClaimableRechargeRewards() : 0;
}

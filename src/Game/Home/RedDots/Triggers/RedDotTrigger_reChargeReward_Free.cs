namespace Proj_pavik;

/// <summary>Shown until the player has taken today's free gift, which lies beside the rewards for days with purchases.</summary>
[RedDot(RedDotType.reChargeRewardFree)]
public sealed class RedDotTrigger_reChargeReward_Free : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.DailyPackageUI, showMessage: false) ? 1 - DailyPackControl.I.GetRechargeDailyState() : 0;
}

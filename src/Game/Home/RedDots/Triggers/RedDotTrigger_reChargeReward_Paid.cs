namespace Proj_pavik;

/// <summary>Rewards for days of buying that wait.</summary>
[RedDot(RedDotType.reChargeRewardPaid)]
public sealed class RedDotTrigger_reChargeReward_Paid : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.DailyPackageUI, showMessage: false) ? DailyPackControl.I.CountRechargeRewards() : 0;
}

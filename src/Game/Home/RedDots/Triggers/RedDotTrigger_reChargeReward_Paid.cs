namespace Proj_pavik;

/// <summary>A reward for a day of buying waits.</summary>
[RedDot(RedDotType.reChargeRewardPaid)]
public sealed class RedDotTrigger_reChargeReward_Paid : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.DailyPackageUI, showMessage: false) && DailyPackControl.I.CheckPaidRedDot();
}

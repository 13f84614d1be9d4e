namespace Proj_pavik;

/// <summary>The gift of the day was not taken yet.</summary>
[RedDot(RedDotType.reChargeRewardFree)]
public sealed class RedDotTrigger_reChargeReward_Free : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.DailyPackageUI, showMessage: false) && DailyPackControl.I.GetRechargeDailyState() == 0;
}

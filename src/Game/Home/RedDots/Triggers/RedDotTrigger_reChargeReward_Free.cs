namespace Proj_pavik;

/// <summary>The gift of the day was not taken yet.</summary>
[RedDot(RedDotType.reChargeRewardFree)]
public sealed class RedDotTrigger_reChargeReward_Free : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.DailyPackageUI, showMessage: false) ? 1 - DailyPackControl.I.GetRechargeDailyState() : 0;
}

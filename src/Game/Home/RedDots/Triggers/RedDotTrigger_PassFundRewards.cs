namespace Proj_pavik;

/// <summary>The pass fund has something to pay.</summary>
[RedDot(RedDotType.PassFund)]
public sealed class RedDotTrigger_PassFundRewards : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.PassFundUI, showMessage: false) && PassFundControl.CheckRewardCanGet();
}

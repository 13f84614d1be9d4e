namespace Proj_pavik;

/// <summary>What the pass fund has to pay.</summary>
[RedDot(RedDotType.PassFund)]
public sealed class RedDotTrigger_PassFundRewards : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.PassFundUI, showMessage: false) ? PassFundControl.CountRewards() : 0;
}

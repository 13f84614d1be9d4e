namespace Proj_pavik;

/// <summary>Counts the rewards of the pass fund that can be taken.</summary>
[RedDot(RedDotType.PassFund)]
public sealed class RedDotTrigger_PassFundRewards : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.PassFundUI, showMessage: false) ? PassFundControl.CountClaimableRewards() : 0;
}

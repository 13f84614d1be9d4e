namespace Proj_pavik;

/// <summary>Counts the rewards of the ladder's pass that can be taken, on one of its tiers or on all.</summary>
[RedDot(RedDotType.NewInfinityReward)]
public sealed class RedDotTrigger_NewInfinity_Reward : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args)
    {
        if (!HomeControl.CheckJumpUI(UIEnum.NewInfinityUI, showMessage: false))
            return 0;
        return args is RDT_Args_ID one
            ? NewInfinityControl.I.CountClaimablePassRewards(one.ID)
            : NIPassBonusDictionary.GetParamList().Sum(static tier => NewInfinityControl.I.CountClaimablePassRewards(tier.targetLv));
    }
}

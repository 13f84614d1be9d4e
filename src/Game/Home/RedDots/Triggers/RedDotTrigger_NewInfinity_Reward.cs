namespace Proj_pavik;

/// <summary>The ladder's pass can pay: on one of its tiers, or on any.</summary>
[RedDot(RedDotType.NewInfinityReward)]
public sealed class RedDotTrigger_NewInfinity_Reward : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args)
    {
        if (!HomeControl.CheckJumpUI(UIEnum.NewInfinityUI, showMessage: false))
            return false;
        if (args is RDT_Args_ID one)
            return NewInfinityControl.I.CheckPassRewardState(one.ID);
        foreach (var tier in NIPassBonusDictionary.GetParamList())
            if (NewInfinityControl.I.CheckPassRewardState(tier.targetLv))
                return true;
        return false;
    }
}

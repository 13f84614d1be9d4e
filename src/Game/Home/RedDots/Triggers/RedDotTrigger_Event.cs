namespace Proj_pavik;

/// <summary>Counts the rewards that can be taken in one event, or in all of them.</summary>
[RedDot(RedDotType.Event)]
public sealed class RedDotTrigger_Event : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args)
    {
        if (args is RDT_Args_ID one)
            return ActivitySystem.I.GetTargetActivityInfo(one.ID)?.CountClaimableRewards() ?? 0;
        return ActivitySystem.I.GetHomeActivities().Sum(static activity => activity.CountClaimableRewards());
    }
}

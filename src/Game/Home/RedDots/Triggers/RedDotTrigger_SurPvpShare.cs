namespace Proj_pavik;

/// <summary>Counts the rewards for sharing the survival mode that can be taken.</summary>
[RedDot(RedDotType.SurPvpShare)]
public sealed class RedDotTrigger_SurPvpShare : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args) => PvpMatchControl.I.CountClaimableShareRewards();
}

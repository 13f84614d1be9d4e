namespace Proj_pavik;

/// <summary>Counts the rewards for won survival matches that can be taken.</summary>
[RedDot(RedDotType.SurPvpWin)]
public sealed class RedDotTrigger_SurPvpWin : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args) => PvpMatchControl.I.CountClaimableWinRewards();
}

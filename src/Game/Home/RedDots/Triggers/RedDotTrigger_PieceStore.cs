namespace Proj_pavik;

/// <summary>Counts the gifts and packs that can be taken in the store for ship parts.</summary>
[RedDot(RedDotType.PieceStore)]
public sealed class RedDotTrigger_PieceStore : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args) => PieceStoreControl.I.CountClaimableRewards();
}

namespace Proj_pavik;

/// <summary>Counts the free packs of the event in which ships can be drawn.</summary>
[RedDot(RedDotType.CosFreePack)]
public sealed class RedDotTrigger_COSFreePack : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args) => args is null ? CallOfShipActControl.I.CountClaimableFreePacks() : 0;
}

/*
 * Turns free supply boxes into a badge number, which is 0 while the supply box screen is closed to
 * the player.
 */
namespace Proj_pavik;

/// <summary>Counts the free supply boxes, of one kind or of all.</summary>
[RedDot(RedDotType.Shop_SupplyBoxFree)]
public sealed class RedDotTrigger_Shop_SupplyBoxFree : CountingRedDotTrigger
{
    private static readonly SupplyType[] Boxes = [SupplyType.Free, SupplyType.Advanced, SupplyType.Ultimate];

    public override int GetBadgeCount(RedDotArgsBase? args)
    {
        if (!HomeControl.CheckJumpUI(UIEnum.SupplyBoxUI, showMessage: false))
            return 0;
        if (args is RDT_Args_ID one)
            return StoreControl.I.IsBoxFree((SupplyType)one.ID) ? 1 : 0;
        // Null and arguments of other types end here; two free boxes give 2.
        return Boxes.Count(StoreControl.I.IsBoxFree);
    }
}

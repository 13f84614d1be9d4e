namespace Proj_pavik;

/// <summary>Something better than what is worn lies in the bag: for a slot, or for any.</summary>
[RedDot(RedDotType.EP_Check)]
public sealed class RedDotTrigger_EPSlot_Replace : RedDotNews
{
    protected override IEnumerable<int> FindIds()
        => PlayDataManager.Instance.CheckPassWithUnlock(UIEnum.EquipmentUI, showMessage: false) ? Enumerable.Range(0, ShipSlotControl.SlotCount) : [];

    protected override bool CheckOne(int slot) => EquipmentControl.I.IsCanReplacedEquip(slot);

    // The newest piece of those that are better; the first one ever has the number 0.
    protected override int GetVersion(int slot)
        => 1 + EquipmentControl.I.GetSortedLstByPart(slot + 1).Where(EquipmentControl.I.IsCanReplaceEquip).Select(static piece => piece.EQID).DefaultIfEmpty().Max();
}

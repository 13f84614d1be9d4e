namespace Proj_pavik;

/// <summary>Shown while the bag contains better equipment than the player uses, in one slot or in any.</summary>
[RedDot(RedDotType.EP_Check, IsUpgradeHint = true)]
public sealed class RedDotTrigger_EPSlot_Replace : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args)
    {
        if (args is RDT_Args_ID one)
            return EquipmentControl.I.IsCanReplacedEquip(one.ID);
        if (!PlayDataManager.Instance.CheckPassWithUnlock(UIEnum.EquipmentUI, showMessage: false))
            return false;
        for (var slot = 0; slot < ShipSlotControl.SlotCount; slot++)
            if (EquipmentControl.I.IsCanReplacedEquip(slot))
                return true;
        return false;
    }
}

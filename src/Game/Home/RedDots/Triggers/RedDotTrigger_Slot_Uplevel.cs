namespace Proj_pavik;

/// <summary>Shown while the player can pay for the next level of an equipment slot: a certain one, or any that is open.</summary>
[RedDot(RedDotType.EP_SlotUpLevel, IsUpgradeHint = true)]
public sealed class RedDotTrigger_Slot_Uplevel : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args)
    {
        if (args is RDT_Args_ID one)
            return ShipSlotControl.I.CanUpLevel(one.ID);
        if (!PlayDataManager.Instance.CheckPassWithUnlock(UIEnum.EquipUpLevelUI, showMessage: false))
            return false;
        for (var slot = 0; slot < ShipSlotControl.SlotCount; slot++)
            if (EquipmentControl.I.IsEquipSlotUnLock(slot) && ShipSlotControl.I.CanUpLevel(slot))
                return true;
        return false;
    }
}

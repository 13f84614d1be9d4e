namespace Proj_pavik;

/// <summary>A slot whose next level the player can pay: one of them, or any that is open.</summary>
[RedDot(RedDotType.EP_SlotUpLevel, IsGrowth = true)]
public sealed class RedDotTrigger_Slot_Uplevel : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args)
    {
        if (args is RDT_Args_ID one)
            return CanPay(one.ID);
        if (!PlayDataManager.Instance.CheckPassWithUnlock(UIEnum.EquipUpLevelUI, showMessage: false))
            return false;
        for (var slot = 0; slot < ShipSlotControl.SlotCount; slot++)
            if (EquipmentControl.I.IsEquipSlotUnLock(slot) && CanPay(slot))
                return true;
        return false;
    }

    private static bool CanPay(int slot)
        => ShipSlotControl.I.GetNextSlotInfo(slot) is not null && ShipSlotControl.I.GetSlotInfoByIndex(slot) is { } row && UserItemControl.I.IsItemEnough(row.consume);
}

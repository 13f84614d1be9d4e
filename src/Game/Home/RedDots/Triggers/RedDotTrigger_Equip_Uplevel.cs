namespace Proj_pavik;

/// <summary>Shown while the bag contains enough to raise the level of a piece of equipment that is in use, in one slot or in any.</summary>
[RedDot(RedDotType.EP_EquipUpLevel, IsUpgradeHint = true)]
public sealed class RedDotTrigger_Equip_Uplevel : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args)
    {
        if (args is RDT_Args_ID one)
            return EquipmentControl.I.IsEquipCanUpLevel(one.ID);
        for (var slot = 0; slot < ShipSlotControl.SlotCount; slot++)
            if (EquipmentControl.I.IsEquipCanUpLevel(slot))
                return true;
        return false;
    }
}

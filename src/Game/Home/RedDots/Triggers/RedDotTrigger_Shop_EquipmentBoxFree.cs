namespace Proj_pavik;

/// <summary>Shown while the player can open an equipment box for free: a box of a certain kind or, if no kind is given, a small one.</summary>
[RedDot(RedDotType.Shop_EquipmentBoxFree)]
public sealed class RedDotTrigger_Shop_EquipmentBoxFree : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args) => HasFreeBox(args) ? 1 : 0;

    private static bool HasFreeBox(RedDotArgsBase? args)
    {
        if (!HomeControl.CheckJumpUI(UIEnum.ShopUI, showMessage: false))
            return false;
        if (args is RDT_Args_ID one)
            return DailyDataControl.I.GetEpBoxFree((SupplyType)one.ID);
        return DailyDataControl.I.GetEpBoxFree(SupplyType.EquipmentBoxSmall)
            && DailyDataControl.I.GetData(StrConst.EquipmentBoxPrefix + SupplyType.EquipmentBoxSmall) > 0;
    }
}

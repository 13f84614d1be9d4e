namespace Proj_pavik;

/// <summary>The bag has the keys for ten boxes at once.</summary>
[RedDot(RedDotType.BoxTenTime)]
public sealed class RedDotTrigger_Shop_BoxTenTimes : RedDotTriggerBase
{
    private const int Keys = 10;

    public override bool ShowRedDot(RedDotArgsBase? args)
    {
        if (args is RDT_Args_ID one)
            return HasKeys((SupplyType)one.ID);
        return (HomeControl.CheckJumpUI(UIEnum.SupplyBoxUI, showMessage: false) && (HasKeys(SupplyType.Advanced) || HasKeys(SupplyType.Ultimate)))
            || (HomeControl.CheckJumpUI(UIEnum.EquipmentBoxUI, showMessage: false) && HasKeys(SupplyType.EquipmentBoxMiddle));
    }

    private static bool HasKeys(SupplyType box)
        => SupplyInfoDictionary.GetParam((int)box) is { KeyId: > 0 } row && UserItemControl.I.IsItemEnough(row.KeyId, Keys)
            && PlayDataManager.Instance.CheckPassWithUnlock(row.limitLevel, showMessage: false);
}

namespace Proj_pavik;

/// <summary>There are plans enough for a new ship.</summary>
[RedDot(RedDotType.Ship_Unlock)]
public sealed class RedDotTrigger_Ship_Unlock : RedDotTriggerOfEach
{
    protected override bool CheckOne(int id) => ShipShowDataDictionary.GetParam(id) is { } row && CanUnlock(row);

    protected override bool CheckAll()
    {
        if (!PlayDataManager.Instance.CheckPassWithUnlock(UIEnum.ShipCustomUI, showMessage: false))
            return false;
        foreach (var row in ShipShowDataDictionary.GetParamList())
            if (CanUnlock(row))
                return true;
        return false;
    }

    private static bool CanUnlock(ShipShowData row) => !PlayerShipControl.I.CheckOwnShip(row.id) && CanPay(row.unlockItem);
}

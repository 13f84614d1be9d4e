namespace Proj_pavik;

/// <summary>Shown while the player has enough plans to unlock a new ship.</summary>
[RedDot(RedDotType.Ship_Unlock)]
public sealed class RedDotTrigger_Ship_Unlock : NewItemRedDotTrigger
{
    protected override IEnumerable<int> GetCandidateIds()
        => PlayDataManager.Instance.CheckPassWithUnlock(UIEnum.ShipCustomUI, showMessage: false)
            ? ShipShowDataDictionary.GetParamList().Select(static row => row.id)
            : [];

    protected override bool CheckById(int id) => !PlayerShipControl.I.CheckOwnShip(id) && CanPay(ShipShowDataDictionary.GetParam(id)?.unlockItem);
}

/*
 * CheckById looks up one ship and CheckAny goes through the player's ships, but both leave the
 * decision to CanLevelUp.
 */
namespace Proj_pavik;

/// <summary>Shown while the player can pay for the next level of a ship.</summary>
[RedDot(RedDotType.Ship_UpLevel, IsUpgradeHint = true)]
public sealed class RedDotTrigger_Ship_Uplevel : ItemRedDotTrigger
{
    private static PlayerShipControl PlayerShipControl => PlayerShipControl.I;

    /// <summary>
    /// An id without ship data gives false.
    /// </summary>
    protected override bool CheckById(int id) => PlayerShipControl.GetShipData(id) is { } ship && CanLevelUp(ship);

    protected override bool CheckAny()
    {
        if (!PlayDataManager.Instance.CheckPassWithUnlock(UIEnum.ShipCustomUI, showMessage: false))
            return false;
        foreach (var ship in PlayerShipControl.GetAllShip().Values)
            if (CanLevelUp(ship))
                return true;
        return false;
    }

    /// <summary>
    /// A ship at its highest level is ruled out before its price is read. Without level info the
    /// price is null, which CanPay refuses.
    /// </summary>
    private static bool CanLevelUp(UserShipData ship) => !ship.IsLevelMax() && CanPay(ship.GetUpLevelInfo()?.consume);
}

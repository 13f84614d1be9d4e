/*
 * Answers for one ship if the arguments carry an id, and otherwise for the player's ships
 * together, where the first match ends the search.
 */
namespace Proj_pavik;

/// <summary>Shown while the player can pay for the next star of a ship.</summary>
[RedDot(RedDotType.Ship_UpStar, IsUpgradeHint = true)]
public sealed class RedDotTrigger_Ship_UpStar : ItemRedDotTrigger
{
    private static PlayerShipControl PlayerShipControl => PlayerShipControl.I;

    protected override bool CheckById(int id) => PlayerShipControl.CheckShipCanUpStar(id);

    protected override bool CheckAny()
    {
        // This unlock check covers only the search through the ships; CheckById goes without it.
        if (!PlayDataManager.Instance.CheckPassWithUnlock(UIEnum.ShipCustomUI, showMessage: false))
            return false;
        foreach (var id in PlayerShipControl.GetAllShip().Keys)
            if (CheckById(id))
                return true;
        return false;
    }
}

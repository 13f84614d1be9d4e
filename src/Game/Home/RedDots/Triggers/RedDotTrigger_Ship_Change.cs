namespace Proj_pavik;

/// <summary>Shown while a place in the line-up of ships is empty, and the player has a ship for it.</summary>
[RedDot(RedDotType.Ship_Change)]
public sealed class RedDotTrigger_Ship_Change : NewItemRedDotTrigger
{
    // There is only one line-up of ships, so one id is enough.
    protected override IEnumerable<int> GetCandidateIds() => [0];

    protected override bool CheckById(int id) => PlayerShipControl.I.IsCanSwitchShip();

    protected override int GetItemVersion(int id) => PlayerShipControl.I.GetAllShip().Count;
}

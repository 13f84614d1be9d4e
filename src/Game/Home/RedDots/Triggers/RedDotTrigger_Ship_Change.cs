namespace Proj_pavik;

/// <summary>A place of the line-up is empty, and there is a ship for it.</summary>
[RedDot(RedDotType.Ship_Change)]
public sealed class RedDotTrigger_Ship_Change : RedDotNews
{
    // There is one line-up.
    protected override IEnumerable<int> FindIds() => [0];

    protected override bool CheckOne(int id) => PlayerShipControl.I.IsCanSwitchShip();

    protected override int GetVersion(int id) => PlayerShipControl.I.GetAllShip().Count;
}

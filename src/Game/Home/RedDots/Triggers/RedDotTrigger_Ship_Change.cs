namespace Proj_pavik;

/// <summary>A place of the line-up is empty, and there is a ship for it.</summary>
[RedDot(RedDotType.Ship_Change)]
public sealed class RedDotTrigger_Ship_Change : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => PlayerShipControl.I.IsCanSwitchShip();
}

namespace Proj_pavik;

/// <summary>Gifts of the event that calls for ships.</summary>
[RedDot(RedDotType.CosFreePack)]
public sealed class RedDotTrigger_COSFreePack : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args) => args is null ? CallOfShipActControl.I.CountFreePacks() : 0;
}

namespace Proj_pavik;

/// <summary>The event that calls for ships has a gift.</summary>
[RedDot(RedDotType.CosFreePack)]
public sealed class RedDotTrigger_COSFreePack : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => args is null && CallOfShipActControl.I.CheckFreePack();
}

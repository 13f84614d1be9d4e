namespace Proj_pavik;

/// <summary>The crew can be called for nothing.</summary>
[RedDot(RedDotType.PilotDraw)]
public sealed class RedDotTrigger_PilotDraw : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args)
        => args is null && HomeControl.CheckJumpUI(UIEnum.ShopUI, showMessage: false) && HomeControl.CheckJumpUI(UIEnum.PilotDrawUI, showMessage: false) && PilotControl.I.HasPilotFree();
}

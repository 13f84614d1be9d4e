namespace Proj_pavik;

/// <summary>Something waits in the pilots' store.</summary>
[RedDot(RedDotType.PilotStore)]
public sealed class RedDotTrigger_PilotStore : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.PilotShopUI, showMessage: false) && PilotStoreControl.I.CheckRedDot();
}

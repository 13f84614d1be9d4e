namespace Proj_pavik;

/// <summary>Counts the gifts and packs that can be taken in the pilots' store.</summary>
[RedDot(RedDotType.PilotStore)]
public sealed class RedDotTrigger_PilotStore : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.PilotShopUI, showMessage: false) ? PilotStoreControl.I.CountRedDot() : 0;
}

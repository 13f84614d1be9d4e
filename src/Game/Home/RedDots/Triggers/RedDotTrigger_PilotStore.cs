namespace Proj_pavik;

/// <summary>Counts the gifts and packs that can be taken in the pilots' store.</summary>
[RedDot(RedDotType.PilotStore)]
public sealed class RedDotTrigger_PilotStore : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.PilotShopUI, showMessage: false) ? PilotStoreControl.I.CountClaimableRewards() : 0;
}

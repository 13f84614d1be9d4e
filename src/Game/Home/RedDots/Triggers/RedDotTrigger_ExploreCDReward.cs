namespace Proj_pavik;

/// <summary>Counts the timed boxes of the explore mode that can be opened.</summary>
[RedDot(RedDotType.ExploreCDReward)]
public sealed class RedDotTrigger_ExploreCDReward : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.ExploreUI, showMessage: false) ? ExploreSystemControl.EventOnGoingCtrl.CountReadyBoxes() : 0;
}

namespace Proj_pavik;

/// <summary>What an event has promised for later is there.</summary>
[RedDot(RedDotType.ExploreCDReward)]
public sealed class RedDotTrigger_ExploreCDReward : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.ExploreUI, showMessage: false) && ExploreSystemControl.EventOnGoingCtrl.HasReadyBox();
}

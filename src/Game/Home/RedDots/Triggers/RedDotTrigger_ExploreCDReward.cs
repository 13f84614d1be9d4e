namespace Proj_pavik;

/// <summary>What events have promised for later, and is there.</summary>
[RedDot(RedDotType.ExploreCDReward)]
public sealed class RedDotTrigger_ExploreCDReward : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.ExploreUI, showMessage: false) ? ExploreSystemControl.EventOnGoingCtrl.CountReadyBoxes() : 0;
}

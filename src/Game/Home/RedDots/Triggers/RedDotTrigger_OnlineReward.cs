namespace Proj_pavik;

/// <summary>Counts the boxes for the time spent in the game today that can be taken.</summary>
[RedDot(RedDotType.OnlineReward)]
public sealed class RedDotTrigger_OnlineReward : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.OnlineReward, showMessage: false) ? OnlineTimeControl.I.CountClaimableBoxes() : 0;
}

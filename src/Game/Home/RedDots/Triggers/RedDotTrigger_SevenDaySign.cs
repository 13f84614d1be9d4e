namespace Proj_pavik;

/// <summary>Counts the missions and boxes of the player's first week whose reward can be taken.</summary>
[RedDot(RedDotType.SevenDaySign)]
public sealed class RedDotTrigger_SevenDaySign : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args) => args is null ? SevenDailySignControl.I.CountClaimableRewards() : 0;
}

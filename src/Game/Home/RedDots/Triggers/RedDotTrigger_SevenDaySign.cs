namespace Proj_pavik;

/// <summary>Counts the missions and boxes of the player's first week whose reward can be taken.</summary>
[RedDot(RedDotType.SevenDaySign)]
public sealed class RedDotTrigger_SevenDaySign : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args) => args is null ? SevenDailySignControl.I.CountRewards() : 0;
}

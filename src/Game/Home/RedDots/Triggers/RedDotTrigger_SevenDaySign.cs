namespace Proj_pavik;

/// <summary>Missions and boxes of the first week that can be taken.</summary>
[RedDot(RedDotType.SevenDaySign)]
public sealed class RedDotTrigger_SevenDaySign : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args) => args is null ? SevenDailySignControl.I.CountRewards() : 0;
}

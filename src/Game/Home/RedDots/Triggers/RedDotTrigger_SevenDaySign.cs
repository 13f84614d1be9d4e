namespace Proj_pavik;

/// <summary>A mission or a box of the first week can be taken.</summary>
[RedDot(RedDotType.SevenDaySign)]
public sealed class RedDotTrigger_SevenDaySign : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => SevenDailySignControl.I.CheckSDRedDot();
}

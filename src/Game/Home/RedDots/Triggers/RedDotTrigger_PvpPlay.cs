namespace Proj_pavik;

/// <summary>A ranked match is free, and can bring a box.</summary>
[RedDot(RedDotType.Pvp_Play)]
public sealed class RedDotTrigger_PvpPlay : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => PvpMatchControl.I.CheckPvpPlayRedDot();
}

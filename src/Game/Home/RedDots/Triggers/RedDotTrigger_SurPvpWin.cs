namespace Proj_pavik;

/// <summary>Wins in survival have brought something to take.</summary>
[RedDot(RedDotType.SurPvpWin)]
public sealed class RedDotTrigger_SurPvpWin : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => PvpMatchControl.I.CheckHasRewardObtain();
}

namespace Proj_pavik;

/// <summary>What wins in survival have brought to take.</summary>
[RedDot(RedDotType.SurPvpWin)]
public sealed class RedDotTrigger_SurPvpWin : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args) => PvpMatchControl.I.CountRewards();
}

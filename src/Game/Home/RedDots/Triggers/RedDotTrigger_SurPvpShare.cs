namespace Proj_pavik;

/// <summary>What telling others of survival has brought to take.</summary>
[RedDot(RedDotType.SurPvpShare)]
public sealed class RedDotTrigger_SurPvpShare : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args) => PvpMatchControl.I.CountShareRewards();
}

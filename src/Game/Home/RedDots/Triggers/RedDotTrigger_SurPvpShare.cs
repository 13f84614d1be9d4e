namespace Proj_pavik;

/// <summary>Counts the rewards for sharing the survival mode that can be taken.</summary>
[RedDot(RedDotType.SurPvpShare)]
public sealed class RedDotTrigger_SurPvpShare : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args) => PvpMatchControl.I.CountShareRewards();
}

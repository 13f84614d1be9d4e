namespace Proj_pavik;

/// <summary>Levels on which somebody was first, which pays everybody.</summary>
[RedDot(RedDotType.NewInfinityImpactLv)]
public sealed class RedDotTrigger_NewInfinity_ImpactLv : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.NewInfinityUI, showMessage: false) ? NewInfinityControl.I.CountImpactRankRewards() : 0;
}

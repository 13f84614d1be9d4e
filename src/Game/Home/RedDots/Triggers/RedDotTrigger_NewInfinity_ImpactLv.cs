namespace Proj_pavik;

/// <summary>Somebody was first on a level, which pays everybody.</summary>
[RedDot(RedDotType.NewInfinityImpactLv)]
public sealed class RedDotTrigger_NewInfinity_ImpactLv : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.NewInfinityUI, showMessage: false) && NewInfinityControl.I.CheckImpactRankReward();
}

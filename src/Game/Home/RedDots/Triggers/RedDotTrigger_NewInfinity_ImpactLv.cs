namespace Proj_pavik;

/// <summary>Counts the rewards to take because somebody was the first to win a certain level of the ladder. Every player gets them.</summary>
[RedDot(RedDotType.NewInfinityImpactLv)]
public sealed class RedDotTrigger_NewInfinity_ImpactLv : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.NewInfinityUI, showMessage: false) ? NewInfinityControl.I.CountClaimableImpactRewards() : 0;
}

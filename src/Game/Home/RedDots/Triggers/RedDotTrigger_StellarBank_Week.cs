namespace Proj_pavik;

/// <summary>Counts the rewards that can be taken on the third track of the bank, if the tables contain one.</summary>
[RedDot(RedDotType.StellarBank_Week)]
public sealed class RedDotTrigger_StellarBank_Week : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.DailyPackageUI, showMessage: false) ? DailyPackControl.I.CountClaimableSteps(2) : 0;
}

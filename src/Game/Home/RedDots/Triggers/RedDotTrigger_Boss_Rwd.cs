namespace Proj_pavik;

/// <summary>Counts the rewards for beaten bosses that can be taken.</summary>
[RedDot(RedDotType.Boss_Rwd)]
public sealed class RedDotTrigger_Boss_Rwd : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.BossMainUI, showMessage: false) ? ChallengeControl.I.CountClaimableBossRewards() : 0;
}

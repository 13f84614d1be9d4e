namespace Proj_pavik;

/// <summary>Counts the rewards for beaten bosses that can be taken.</summary>
[RedDot(RedDotType.Boss_Rwd)]
public sealed class RedDotTrigger_Boss_Rwd : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.BossMainUI, showMessage: false) ? ChallengeControl.I.CountBossRwd() : 0;
}

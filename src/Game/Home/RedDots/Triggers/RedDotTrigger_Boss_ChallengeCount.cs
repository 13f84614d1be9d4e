namespace Proj_pavik;

/// <summary>Shown while the player can still fight bosses today.</summary>
[RedDot(RedDotType.Boss_PlayTime)]
public sealed class RedDotTrigger_Boss_ChallengeCount : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.BossMainUI, showMessage: false) && ChallengeControl.I.GetRemainChallengeCount(1) != 0;
}

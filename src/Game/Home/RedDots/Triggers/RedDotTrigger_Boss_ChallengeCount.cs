namespace Proj_pavik;

/// <summary>Bosses can be hunted today.</summary>
[RedDot(RedDotType.Boss_PlayTime)]
public sealed class RedDotTrigger_Boss_ChallengeCount : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.BossMainUI, showMessage: false) && ChallengeControl.I.GetRemainChallengeCount(1) != 0;
}

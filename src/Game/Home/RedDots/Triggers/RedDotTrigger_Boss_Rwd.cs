namespace Proj_pavik;

/// <summary>Beaten bosses have earned something.</summary>
[RedDot(RedDotType.Boss_Rwd)]
public sealed class RedDotTrigger_Boss_Rwd : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.BossMainUI, showMessage: false) && ChallengeControl.I.IsBossHasRwdCanGet();
}

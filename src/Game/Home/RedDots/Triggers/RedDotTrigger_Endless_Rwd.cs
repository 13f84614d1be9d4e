namespace Proj_pavik;

/// <summary>A box on the endless lane was reached.</summary>
[RedDot(RedDotType.Endless_Rwd)]
public sealed class RedDotTrigger_Endless_Rwd : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.EndlessMainUI, showMessage: false) && ChallengeControl.I.IsEndlessHasRwdCanGet();
}

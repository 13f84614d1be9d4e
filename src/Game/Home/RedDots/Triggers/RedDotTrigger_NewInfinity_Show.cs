namespace Proj_pavik;

/// <summary>The player has not looked at the ladder since his login.</summary>
[RedDot(RedDotType.NewInfinityShow)]
public sealed class RedDotTrigger_NewInfinity_Show : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.NewInfinityUI, showMessage: false) && NewInfinityControl.I.ShowRedDot;
}

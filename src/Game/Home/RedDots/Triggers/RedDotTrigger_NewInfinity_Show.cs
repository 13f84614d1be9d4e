namespace Proj_pavik;

/// <summary>The player has won no level of the ladder yet, and has not looked at it since his login. Home's button leads nobody there.</summary>
[RedDot(RedDotType.NewInfinityShow)]
public sealed class RedDotTrigger_NewInfinity_Show : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.NewInfinityUI, showMessage: false) && NewInfinityControl.I is { ShowRedDot: true } ladder && ladder.GetNIMaxLevel() == 0;
}

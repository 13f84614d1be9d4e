namespace Proj_pavik;

/// <summary>Shown until the player has looked at the infinity ladder since the login, or has won one of its levels. Without this red dot, new players might not find the ladder, because the main button of the home screen never leads there.</summary>
[RedDot(RedDotType.NewInfinityShow)]
public sealed class RedDotTrigger_NewInfinity_Show : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.NewInfinityUI, showMessage: false)
            && NewInfinityControl.I is { ShowRedDot: true } ladder
            && ladder.GetNIMaxLevel() == 0;
}

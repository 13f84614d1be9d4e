namespace Proj_pavik;

/// <summary>Shown until the player has opened the ladder since the login, or won a level. The main button at home doesn't lead there.</summary>
[RedDot(RedDotType.NewInfinityShow)]
public sealed class RedDotTrigger_NewInfinity_Show : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.NewInfinityUI, showMessage: false)
            && NewInfinityControl.I is { ShowRedDot: true } ladder
            && ladder.GetNIMaxLevel() == 0;
}

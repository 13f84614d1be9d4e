namespace Proj_pavik;

/// <summary>A survival match is free.</summary>
[RedDot(RedDotType.SurPvpPlay)]
public sealed class RedDotTrigger_SurPvpPlay : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.SurPvp, showMessage: false) && MatchKind.Survival.FreeLeft > 0;
}

namespace Proj_pavik;

/// <summary>Shown while the player can play a survival match for free.</summary>
[RedDot(RedDotType.SurPvpPlay)]
public sealed class RedDotTrigger_SurPvpPlay : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.SurPvp, showMessage: false) && MatchKind.Survival.RemainingFreeBattles > 0;
}

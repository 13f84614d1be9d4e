namespace Proj_pavik;

/// <summary>Shown while the player can still fight a resource challenge today: a certain one, or any.</summary>
[RedDot(RedDotType.ResourceChallenge)]
public sealed class RedDotTrigger_ResourceChallenge : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.ResourceChallengeUI, showMessage: false)
            && (args is RDT_Args_ID one ? ResourceChallengeControl.I.HasLeftTime(one.ID) : ResourceChallengeControl.I.HasLeftTime());
}

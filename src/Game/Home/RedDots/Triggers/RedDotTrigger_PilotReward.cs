namespace Proj_pavik;

/// <summary>Counts the goals for pilots whose reward can be taken.</summary>
[RedDot(RedDotType.PilotReward)]
public sealed class RedDotTrigger_PilotReward : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.PilotMainUI, showMessage: false) ? PilotControl.I.CountClaimableMissions() : 0;
}

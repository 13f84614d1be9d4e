namespace Proj_pavik;

/// <summary>Counts the goals for pilots whose reward can be taken.</summary>
[RedDot(RedDotType.PilotReward)]
public sealed class RedDotTrigger_PilotReward : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.PilotMainUI, showMessage: false) ? PilotControl.I.CountFinishedMissions() : 0;
}

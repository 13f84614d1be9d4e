namespace Proj_pavik;

/// <summary>Goals of the crew that wait to pay.</summary>
[RedDot(RedDotType.PilotReward)]
public sealed class RedDotTrigger_PilotReward : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.PilotMainUI, showMessage: false) ? PilotControl.I.CountFinishedMissions() : 0;
}

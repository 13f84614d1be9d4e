namespace Proj_pavik;

/// <summary>A goal of the crew waits to pay.</summary>
[RedDot(RedDotType.PilotReward)]
public sealed class RedDotTrigger_PilotReward : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.PilotMainUI, showMessage: false) && PilotControl.I.CheckMissionRedDot();
}

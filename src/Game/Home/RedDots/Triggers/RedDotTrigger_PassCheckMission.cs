namespace Proj_pavik;

/// <summary>A mission of the pass waits to pay.</summary>
[RedDot(RedDotType.PassCheckMission)]
public sealed class RedDotTrigger_PassCheckMission : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.PassCheckUI, showMessage: false) && PassCheckControl.I.missionDic.Values.Any(PassCheckControl.I.CanTakeMission);
}

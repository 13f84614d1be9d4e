namespace Proj_pavik;

/// <summary>Counts the completed missions of the season pass whose reward can be taken.</summary>
[RedDot(RedDotType.PassCheckMission)]
public sealed class RedDotTrigger_PassCheckMission : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.PassCheckUI, showMessage: false) ? PassCheckControl.I.missionDic.Values.Count(PassCheckControl.I.CanTakeMission) : 0;
}

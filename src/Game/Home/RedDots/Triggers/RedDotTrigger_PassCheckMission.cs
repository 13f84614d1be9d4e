namespace Proj_pavik;

/// <summary>Counts the completed missions of the season pass whose reward can be taken.</summary>
[RedDot(RedDotType.PassCheckMission)]
public sealed class RedDotTrigger_PassCheckMission : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args)
    {
        if (!HomeControl.CheckJumpUI(UIEnum.PassCheckUI, showMessage: false))
            return 0;
        return PassCheckControl.I.missionDic.Values.Count(PassCheckControl.I.CanClaimMissionReward);
    }
}

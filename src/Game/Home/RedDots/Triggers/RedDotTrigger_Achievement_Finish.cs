namespace Proj_pavik;

/// <summary>Counts the achievements whose reward can be taken.</summary>
[RedDot(RedDotType.Achievement_Finish)]
public sealed class RedDotTrigger_Achievement_Finish : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.AchievementUI, showMessage: false) ? TasksControl.I.CountClaimableAchievements() : 0;
}

namespace Proj_pavik;

/// <summary>Counts the boxes that the day's tasks have opened, and the wheel while it can be turned.</summary>
[RedDot(RedDotType.ActivityLevel)]
public sealed class RedDotTrigger_ActivityLevel : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.AchievementUI, showMessage: false) ? TasksControl.I.CountClaimableBoxes() : 0;
}

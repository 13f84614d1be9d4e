namespace Proj_pavik;

/// <summary>Counts the rewards for milestones of the lucky wheel that can be taken, and its free turn.</summary>
[RedDot(RedDotType.LuckyDrawFree)]
public sealed class RedDotTrigger_LuckyDrawFree : CountingRedDotTrigger
{
    private static LuckyDrawControl LuckyDrawControl => LuckyDrawControl.I;

    private static bool IsTurnFree => LuckyDrawControl.HasLuckyDrawCount && CountdownControl.I.GetCountdownTime(MyGlobalEventType.CD_LuckyDrawFreeTime) < 1;

    public override int GetBadgeCount(RedDotArgsBase? args)
    {
        if (!HomeControl.CheckJumpUI(UIEnum.LuckyDrawUI, showMessage: false))
            return 0;
        return LuckyDrawControl.CountClaimableMilestones() + (IsTurnFree ? 1 : 0);
    }
}

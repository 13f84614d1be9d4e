namespace Proj_pavik;

/// <summary>Counts the rewards for milestones of the lucky wheel that can be taken, and its free turn.</summary>
[RedDot(RedDotType.LuckyDrawFree)]
public sealed class RedDotTrigger_LuckyDrawFree : CountingRedDotTrigger
{
    private static LuckyDrawControl LuckyDraw => LuckyDrawControl.I;

    private static bool IsTurnFree => LuckyDraw.HasLuckyDrawCount && CountdownControl.I.GetCountdownTime(MyGlobalEventType.CD_LuckyDrawFreeTime) < 1;

    public override int GetBadgeCount(RedDotArgsBase? args)
    {
        if (!HomeControl.CheckJumpUI(UIEnum.LuckyDrawUI, showMessage: false))
            return 0;
        return LuckyDraw.CountClaimableMilestones() + (IsTurnFree ? 1 : 0);
    }
}

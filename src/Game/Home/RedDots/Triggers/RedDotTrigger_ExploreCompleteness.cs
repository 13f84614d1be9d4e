namespace Proj_pavik;

/// <summary>Counts the rewards for explored quarters of the present voyage that can be taken.</summary>
[RedDot(RedDotType.ExploreCompleteness)]
public sealed class RedDotTrigger_ExploreCompleteness : CountingRedDotTrigger
{
    private const int StepCount = 4;

    public override int GetBadgeCount(RedDotArgsBase? args)
    {
        if (!HomeControl.CheckJumpUI(UIEnum.ExploreUI, showMessage: false))
            return 0;
        var exploring = ExploreSystemControl.DataFacade;
        var voyage = exploring.ExChapterID;
        var reached = exploring.GetProgress(voyage) * StepCount / 100;
        return Enumerable.Range(1, reached).Count(step => !exploring.GetProgressReward(voyage, step));
    }
}

namespace Proj_pavik;

/// <summary>A quarter of the present voyage is explored, and its reward waits.</summary>
[RedDot(RedDotType.ExploreCompleteness)]
public sealed class RedDotTrigger_ExploreCompleteness : RedDotTriggerBase
{
    private const int Steps = 4;

    public override bool ShowRedDot(RedDotArgsBase? args)
    {
        if (!HomeControl.CheckJumpUI(UIEnum.ExploreUI, showMessage: false))
            return false;
        var exploring = ExploreSystemControl.DataFacade;
        var voyage = exploring.ExChapterID;
        var reached = exploring.GetProgress(voyage) * Steps / 100;
        return Enumerable.Range(1, reached).Any(step => !exploring.GetProgressReward(voyage, step));
    }
}

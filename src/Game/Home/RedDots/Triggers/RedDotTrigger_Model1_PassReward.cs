namespace Proj_pavik;

/// <summary>Stars that have not paid yet: of a chapter, or of any.</summary>
[RedDot(RedDotType.Model1_PassReward)]
public sealed class RedDotTrigger_Model1_PassReward : RedDotTriggerBase
{
    private static PlayDataManager Progress => PlayDataManager.Instance;

    public override bool ShowRedDot(RedDotArgsBase? args)
    {
        if (!HomeControl.CheckJumpUI(UIEnum.PassRewards, showMessage: false))
            return false;
        // The first chapter is the answer for none, too.
        var chapter = args is RDT_Args_ID one ? one.ID : Progress.HasCanGetRwd();
        return Progress.HasCanGetRwdByChapter(chapter);
    }
}

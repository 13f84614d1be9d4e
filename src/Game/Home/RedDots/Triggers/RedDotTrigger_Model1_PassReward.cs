namespace Proj_pavik;

/// <summary>Missions whose stars have not paid yet: of a chapter, or of all.</summary>
[RedDot(RedDotType.Model1_PassReward)]
public sealed class RedDotTrigger_Model1_PassReward : RedDotCounter
{
    private static PlayDataManager Progress => PlayDataManager.Instance;

    public override int CountRedDot(RedDotArgsBase? args)
    {
        if (!HomeControl.CheckJumpUI(UIEnum.PassRewards, showMessage: false))
            return 0;
        return args is RDT_Args_ID one ? Progress.CountRwdByChapter(one.ID) : ChapterDictionary.GetParamList().Sum(static chapter => Progress.CountRwdByChapter(chapter.id));
    }
}

namespace Proj_pavik;

/// <summary>Counts the missions with rewards for stars that can be taken, in one chapter or in all.</summary>
[RedDot(RedDotType.Model1_PassReward)]
public sealed class RedDotTrigger_Model1_PassReward : CountingRedDotTrigger
{
    private static PlayDataManager PlayDataManager => PlayDataManager.Instance;

    public override int GetBadgeCount(RedDotArgsBase? args)
    {
        if (!HomeControl.CheckJumpUI(UIEnum.PassRewards, showMessage: false))
            return 0;
        return args is RDT_Args_ID one
            ? PlayDataManager.CountClaimableMissions(one.ID)
            : ChapterDictionary.GetParamList().Sum(static chapter => PlayDataManager.CountClaimableMissions(chapter.id));
    }
}

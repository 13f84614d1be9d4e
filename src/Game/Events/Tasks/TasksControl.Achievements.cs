namespace Proj_pavik;

/// <content>Achievements. An achievement can have several levels, whose rewards the player takes one after another.</content>
public sealed partial class TasksControl
{
    private const int AchievementVideoId = 1020;
    private const int NoNextLevelId = -1;

    /// <summary>The next level of each achievement; of completed achievements, the last level. Levels whose reward can be taken come first.</summary>
    public List<int> GetAchievementDetail()
        => [.. GetNextAchievementLevels().OrderBy(static level => GetSortOrder(GetAchievementState(level))).Select(static level => level.id)];

    public static TaskState GetAchievementState(Achievement level)
    {
        if (GetClaimedAchievementLevel(level) >= level.level)
            return TaskState.Claimed;
        return PlayDataControl.GetData(level.key) >= level.progress ? TaskState.Reached : TaskState.Unreached;
    }

    public bool CheckAchievementRedDot() => CountClaimableAchievements() > 0;

    /// <summary>How many achievements have a reward to take; only the next level of each counts.</summary>
    public int CountClaimableAchievements() => GetNextAchievementLevels().Count(static level => GetAchievementState(level) == TaskState.Reached);

    /// <summary>Gives the reward of one level. The player can double it by watching a video.</summary>
    public void ObtainAchievement(Achievement level)
    {
        if (GetAchievementState(level) != TaskState.Reached)
            return;
        MarkAchievementLevelClaimed(level);
        TempDataManager.Instance.ShowAndGive(TempDataManager.SplitRewards(level.reward), ItemWay.产出_成就奖励, AchievementVideoId);
        RedDotCtr.I.NotifyAll(RedDotType.Achievement_Finish);
    }

    /// <summary>Gives the rewards of all levels that are reached, even several levels of the same achievement.</summary>
    public void ObtainAllAchievements()
    {
        var taken = new List<UserItemData>();
        foreach (var first in GetNextAchievementLevels().ToArray())
            for (var level = first; level is not null && GetAchievementState(level) == TaskState.Reached; level = FindAchievementLevelAfter(level))
            {
                MarkAchievementLevelClaimed(level);
                taken.AddRange(TempDataManager.SplitRewards(level.reward));
            }

        GiveRewards(taken, ItemWay.产出_成就奖励, AchievementVideoId);
        RedDotCtr.I.NotifyAll(RedDotType.Achievement_Finish);
    }

    // In the table, the levels of an achievement stand together, the lowest first.
    private static IEnumerable<Achievement> GetNextAchievementLevels()
    {
        Achievement? shown = null;
        foreach (var level in AchievementDictionary.GetParamList())
        {
            if (shown?.MainID == level.MainID || (level.nextLvId != NoNextLevelId && GetClaimedAchievementLevel(level) >= level.level))
                continue;
            shown = level;
            yield return level;
        }
    }

    private static Achievement? FindAchievementLevelAfter(Achievement level)
        => level.nextLvId == NoNextLevelId ? null : AchievementDictionary.GetParam(level.nextLvId);

    private static int GetClaimedAchievementLevel(Achievement level) => PlayDataControl.GetData(StrConst.AchievementStatePrefix + level.MainID);

    private static void MarkAchievementLevelClaimed(Achievement level)
    {
        PlayDataControl.SetData(StrConst.AchievementStatePrefix + level.MainID, level.level);
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivitySuccess, ActivityType.Achievement, "", $"{level.id}", "", "", "");
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_AchievementObtain, 1);
    }
}

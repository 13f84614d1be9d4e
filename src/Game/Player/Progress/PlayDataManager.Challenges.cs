namespace Proj_pavik;

/// <content>The player's progress in the endless levels and against bosses.</content>
public sealed partial class PlayDataManager
{
    private const int EndlessLevelIdOffset = 200_000;
    private const int PassedState = 2;
    private const int RewardClaimedState = 3;
    private const string EndlessLevel = "EndlessLevelID_";
    private const string EndlessStateKeyPrefix = "EndlessLevelFinish_";
    private const string WonLevelCountKey = "P_InfinityMission_Pass_Count";

    private static SetDataManager SetDataManager => SetDataManager.Instance;

    /// <summary>The level after the last one that the player has won. After the very last level, this is the number of a level that doesn't exist.</summary>
    public int GetRealCurEndlissLevelID() => SetDataManager.GetData(EndlessLevel, EndlessLevelIdOffset + 1);

    /// <summary>The level that the player plays next. After winning the very last level, the player plays that level again.</summary>
    public int GetCurEndlessLevelID() => Math.Min(GetRealCurEndlissLevelID(), EndlessLevelIdOffset + EndlessLevelDictionary.GetParamList().Count);

    public int GetTotalPassLevelCount() => GetRealCurEndlissLevelID() % EndlessLevelIdOffset - 1;

    public void SetEndlessLevelPass()
    {
        var level = GetCurEndlessLevelID();
        // The last level can be passed again and again, but its reward is given only once.
        if (GetEndlessLevelState(level) < PassedState)
            SetData(EndlessStateKeyPrefix + level, PassedState);
        SetDataManager.SetData(EndlessLevel, level + 1);
        GameStatistics.ReportDevelopEvents(ReportDevelopEvent.DevelopUnlock, DevelopTarget.Unlock, DevelopObject.InterminableLevel, level + 1, 0, 0);
        SendPlayEvent(PlayEvent.P_InfinityMission_Pass_, level);
        RedDotCtr.I.NotifyAll(RedDotType.Endless_Rwd);
    }

    /// <summary>
    /// Levels of the endless lane and of the ladder count for the same achievements.
    /// In older versions they didn't, so this method also counts levels that were won then.
    /// </summary>
    internal void UpdateWonLevelCount()
    {
        var won = GetTotalPassLevelCount() + GetData(StrConst.NIMaxLevel);
        if (GetData(WonLevelCountKey) < won)
            SetData(WonLevelCountKey, won);
    }

    /// <summary>The state of a level: 2 if the player has won it, 3 if the player has also taken its reward.</summary>
    public int GetEndlessLevelState(int level) => GetData(EndlessStateKeyPrefix + level);

    /// <summary>Marks the reward of a level as taken.</summary>
    public void GetEndlessRwd(int level)
    {
        SetData(EndlessStateKeyPrefix + level, RewardClaimedState);
        RedDotCtr.I.NotifyAll(RedDotType.Endless_Rwd);
    }

    /// <summary>How often the player has beaten that boss.</summary>
    public int GetSingleBeatCount(int bossId) => SetDataManager.GetData(StrConst.BeatSingleBossCount + bossId);

    /// <summary>How many different bosses the player has beaten.</summary>
    public int GetAllBeatCount() => SetDataManager.GetData(StrConst.BeatAllBossCount);

    public void AddBeatBossCount(int bossId)
    {
        if (GetSingleBeatCount(bossId) == 0)
            SetDataManager.AddData(StrConst.BeatAllBossCount, 1);
        SetDataManager.AddData(StrConst.BeatSingleBossCount + bossId, 1);
        SendPlayEvent(PlayEvent.P_BossChallenge_Pass_, bossId);
        RedDotCtr.I.NotifyAll(RedDotType.Boss_Rwd);
    }

    public void SetBossSkill(int skillId) => SetDataManager.SetData(StrConst.GetBossSkill + skillId, 1);

    public bool GetBossSkillState(int skillId) => SetDataManager.GetData(StrConst.GetBossSkill + skillId) == 1;
}

namespace Proj_pavik;

/// <content>Which boss is fought, how often, and what his defeats pay.</content>
public sealed partial class ChallengeControl
{
    /// <summary>When the bosses of the next day come.</summary>
    public static readonly TimerBase NextBossRefTime = new(0, 4, 0, 0);

    private const int FirstBoss = 100001;
    private const int DegreeStep = 10000;
    private const int HighestDegree = 2;
    private const int BossMode = 1;

    // Rewards for wins over all bosses together.
    private const int AllBosses = -1;
    private const string AllBossesStep = "type";

    /// <summary>The boss that is chosen; none before his window was open.</summary>
    public BossInfo? CurBossInfo { get; set; }

    /// <summary>From 0 to 2.</summary>
    public int CurSelectDegree { get; set; }

    /// <summary>Whether a boss can still be fought today, be it for a video.</summary>
    public bool HasBossTry => GetRemainChallengeCount(BossMode) > 0 || Today.GetData(StrConst.DailyADChallengeBossCount) > 0;

    private int BossKey => CurBossInfo is { } boss ? boss.id + CurSelectDegree * DegreeStep : FirstBoss;

    public int GetCurBossID() => Progress.GetData(StrConst.LastBossSelect);

    /// <summary>The boss of the day: one whose mission is won, by weight, and never twice in a row.</summary>
    public void RefreshBoss()
    {
        var open = BossInfoDictionary.GetParamList().FindAll(static boss
            => PlayDataManager.Instance.GetMissionFinishState(boss.missionID) > 0 && boss.id != Progress.GetData(StrConst.CurBossID));
        var rest = Utils_Random.GetRandom(0, open.Sum(static boss => boss.w));
        foreach (var boss in open)
        {
            if (boss.w >= rest)
            {
                Progress.SetData(StrConst.CurBossID, boss.id);
                return;
            }

            rest -= boss.w;
        }
    }

    /// <summary>In seconds.</summary>
    public long GetNextRefreshTime() => CountdownManager.GetNextRefreshIntegralDate(NextBossRefTime) - DateTools.GetCurrentTotalSecond_Long();

    /// <summary>Tries that are left today.</summary>
    /// <param name="mode">0 for the endless levels, 1 for bosses.</param>
    public int GetRemainChallengeCount(int mode) => Today.GetData(StrConst.DailyChallengeCount + mode);

    /// <inheritdoc cref="GetRemainChallengeCount"/>
    public void ConsumeRemainChallengeCount(int mode)
    {
        Today.ConsumeData(StrConst.DailyChallengeCount + mode);
        RedDotCtr.I.NotifyAll(RedDotType.Endless_PlayTime);
        RedDotCtr.I.NotifyAll(RedDotType.Boss_PlayTime);
    }

    /// <summary>Whether a win over the chosen boss would be the first in that degree.</summary>
    public bool CheckBossFirstKill() => CurBossInfo is not null && Progress.GetData(StrConst.BossFirstKillReward + BossKey) == 0;

    public BossFirstKill? GetBossFirstKill() => BossFirstKillDictionary.GetParam(BossKey);

    /// <summary>Whether the bosses that the player can meet have the item for him: each time, or with a first win.</summary>
    public bool CanBossesBring(int item)
        => BossInfoDictionary.GetParamList().SelectMany(static boss => boss.RewardPreview).Any(loot => ItemDropHelper.Names(loot, item)) || FindFirstWins(item).Any();

    /// <summary>Chooses the easiest boss whose first win is still to be had, because these pay most. <see cref="CurBossInfo"/> stays: the window of a win asks for it.</summary>
    /// <param name="item">What the win has to bring; 0 for anything.</param>
    public void ChooseFirstWin(int item = 0)
    {
        if (FindFirstWins(item).FirstOrDefault() is not { Boss: > 0 } next)
            return;
        Progress.SetData(StrConst.LastBossSelect, next.Boss);
        Progress.SetData(StrConst.LastBossDegree, next.Degree);
    }

    /// <summary>The highest degree in which the player may meet that boss.</summary>
    public int GetOpenDegree(int bossId) => Progress.GetData(StrConst.BeatSingleBossDegree + bossId);

    /// <summary>Remembers who was fought. A win opens the next degree.</summary>
    public void SaveBossData(bool hasWon = false)
    {
        if (CurBossInfo is not { } boss)
            return;
        Progress.SetData(StrConst.LastBossSelect, boss.id);
        Progress.SetData(StrConst.LastBossDegree, CurSelectDegree);
        if (hasWon)
            Progress.SetData(StrConst.BeatSingleBossDegree + boss.id, Math.Min(Math.Max(CurSelectDegree + 1, GetOpenDegree(boss.id)), HighestDegree));
    }

    public void WinBoss()
    {
        PlayDataManager.Instance.AddBeatBossCount(CurBossInfo?.id ?? GetCurBossID());
        Progress.SetData(StrConst.BossFirstKillReward + BossKey, 1);
        ConsumeRemainChallengeCount(BossMode);
        SaveBossData(hasWon: true);
        ChooseFirstWin();
    }

    public void SetBossSkillActive(int skillId) => PlayDataManager.Instance.SetBossSkill(skillId);

    public bool IsBossSkillUnActived(int skillId) => !PlayDataManager.Instance.GetBossSkillState(skillId);

    /// <summary>The next reward of each boss, and of all bosses together first.</summary>
    public List<int> GetBossRwdIDLst()
    {
        var next = new SortedDictionary<int, int>();
        foreach (var row in BossRewardDictionary.GetParamList())
        {
            if (!next.ContainsKey(row.bossID) && GetRewardStep(row.bossID) < row.count)
                next.Add(row.bossID, row.id);
            if (next.ContainsKey(AllBosses))
                break;
        }

        return [.. next.Values];
    }

    public bool IsBossCanGetRwd(BossReward reward)
        => (reward.bossID == AllBosses ? PlayDataManager.Instance.GetAllBeatCount() : PlayDataManager.Instance.GetSingleBeatCount(reward.bossID)) >= reward.count;

    public bool IsBossHasRwdCanGet() => CountBossRwd() > 0;

    public int CountBossRwd() => GetBossRwdIDLst().Count(id => IsBossCanGetRwd(BossRewardDictionary.GetParam(id)!));

    /// <summary>The reward was taken: the one after it is next.</summary>
    public void UpdateBossRwdStep(int rewardId)
    {
        if (BossRewardDictionary.GetParam(rewardId) is not { } reward)
            return;
        Progress.SetData(GetStepKey(reward.bossID), reward.count);
        RedDotCtr.I.NotifyAll(RedDotType.Boss_Rwd);
    }

    private IEnumerable<(int Boss, int Degree)> FindFirstWins(int item)
        => from degree in Enumerable.Range(0, HighestDegree + 1)
           from boss in BossInfoDictionary.GetParamList().OrderBy(static boss => boss.missionID)
           let win = boss.id + degree * DegreeStep
           where PlayDataManager.Instance.CheckPassWithUnlock(boss.missionID, showMessage: false) && GetOpenDegree(boss.id) >= degree && Progress.GetData(StrConst.BossFirstKillReward + win) == 0
               && (item == 0 || ItemDropHelper.Names(BossFirstKillDictionary.GetParam(win)?.rewardLst.FirstOrDefault() ?? "", item))
           select (boss.id, degree);

    private static string GetStepKey(int bossId) => StrConst.GetBossRwdStep + (bossId == AllBosses ? AllBossesStep : bossId);

    private static int GetRewardStep(int bossId) => Progress.GetData(GetStepKey(bossId));
}

namespace Proj_pavik;

/// <content>The hunt for bosses: which boss the player fights, how often, and what the wins pay.</content>
public sealed partial class ChallengeControl
{
    /// <summary>The time of day at which new bosses come.</summary>
    public static readonly TimerBase NextBossRefTime = new(0, 4, 0, 0);

    private const int FirstBossId = 100001;
    private const int FirstKillIdsPerDegree = 10000;
    private const int MaxBossDegree = 2;
    private const int BossModeId = 1;

    // This number stands for all bosses together, because there are also rewards for the wins over all of them.
    private const int AllBossesId = -1;
    private const string AllBossesKeySuffix = "type";

    /// <summary>The boss that the player has chosen; null before the window of the bosses was open.</summary>
    public BossInfo? CurBossInfo { get; set; }

    /// <summary>The difficulty that the player has chosen, from 0 to 2.</summary>
    public int CurSelectDegree { get; set; }

    /// <summary>Whether the player can still fight a boss today, even if only after watching a video.</summary>
    public bool HasBossAttemptLeft => GetRemainChallengeCount(BossModeId) > 0 || DailyDataControl.GetData(StrConst.DailyADChallengeBossCount) > 0;

    private int CurrentFirstKillId => CurBossInfo is { } boss ? boss.id + CurSelectDegree * FirstKillIdsPerDegree : FirstBossId;

    public int GetCurBossID() => PlayDataControl.GetData(StrConst.LastBossSelect);

    /// <summary>Picks the boss of the day at random, by weight, from the bosses whose mission is open to the player. No boss comes twice in a row.</summary>
    public void RefreshBoss()
    {
        var open = BossInfoDictionary.GetParamList().FindAll(static boss
            => PlayDataManager.Instance.GetMissionFinishState(boss.missionID) > 0 && boss.id != PlayDataControl.GetData(StrConst.CurBossID));
        var rest = Utils_Random.GetRandom(0, open.Sum(static boss => boss.w));
        foreach (var boss in open)
        {
            if (boss.w >= rest)
            {
                PlayDataControl.SetData(StrConst.CurBossID, boss.id);
                return;
            }

            rest -= boss.w;
        }
    }

    /// <summary>Returns how many seconds are left until the next boss comes.</summary>
    public long GetNextRefreshTime() => CountdownManager.GetNextRefreshIntegralDate(NextBossRefTime) - DateTools.GetCurrentTotalSecond_Long();

    /// <summary>Returns how many tries are left today.</summary>
    /// <param name="mode">0 for the endless levels, 1 for bosses.</param>
    public int GetRemainChallengeCount(int mode) => DailyDataControl.GetData(StrConst.DailyChallengeCount + mode);

    /// <inheritdoc cref="GetRemainChallengeCount"/>
    public void ConsumeRemainChallengeCount(int mode)
    {
        DailyDataControl.ConsumeData(StrConst.DailyChallengeCount + mode);
        RedDotCtr.I.NotifyAll(RedDotType.Endless_PlayTime);
        RedDotCtr.I.NotifyAll(RedDotType.Boss_PlayTime);
    }

    /// <summary>Returns whether a win over the chosen boss would be the first one at the chosen difficulty.</summary>
    public bool CheckBossFirstKill() => CurBossInfo is not null && PlayDataControl.GetData(StrConst.BossFirstKillReward + CurrentFirstKillId) == 0;

    public BossFirstKill? GetBossFirstKill() => BossFirstKillDictionary.GetParam(CurrentFirstKillId);

    /// <summary>Returns whether the player can get this item by winning against a boss, either every time or only the first time.</summary>
    public bool CanBossesDrop(int item)
        => BossInfoDictionary.GetParamList().SelectMany(static boss => boss.RewardPreview).Any(loot => ItemDropHelper.ContainsItem(loot, item))
            || FindUnbeatenBosses(item).Any();

    /// <summary>
    /// Makes the window of the bosses open with the easiest boss that the player has not beaten yet, because first wins pay most.
    /// <see cref="CurBossInfo"/> does not change, because the window after a win still needs the old value.
    /// </summary>
    /// <param name="item">An item that the win has to bring; 0 for any.</param>
    public void SelectUnbeatenBoss(int item = 0)
    {
        if (FindUnbeatenBosses(item).FirstOrDefault() is not { Boss: > 0 } next)
            return;
        PlayDataControl.SetData(StrConst.LastBossSelect, next.Boss);
        PlayDataControl.SetData(StrConst.LastBossDegree, next.Degree);
    }

    /// <summary>Returns the highest difficulty at which the player may fight that boss.</summary>
    public int GetMaxUnlockedDegree(int bossId) => PlayDataControl.GetData(StrConst.BeatSingleBossDegree + bossId);

    /// <summary>Remembers which boss was fought, and how difficult it was. A win opens the next difficulty.</summary>
    public void SaveBossData(bool hasWon = false)
    {
        if (CurBossInfo is not { } boss)
            return;
        PlayDataControl.SetData(StrConst.LastBossSelect, boss.id);
        PlayDataControl.SetData(StrConst.LastBossDegree, CurSelectDegree);
        if (hasWon)
            PlayDataControl.SetData(
                StrConst.BeatSingleBossDegree + boss.id,
                Math.Min(Math.Max(CurSelectDegree + 1, GetMaxUnlockedDegree(boss.id)), MaxBossDegree));
    }

    public void WinBoss()
    {
        PlayDataManager.Instance.AddBeatBossCount(CurBossInfo?.id ?? GetCurBossID());
        PlayDataControl.SetData(StrConst.BossFirstKillReward + CurrentFirstKillId, 1);
        ConsumeRemainChallengeCount(BossModeId);
        SaveBossData(hasWon: true);
        SelectUnbeatenBoss();
    }

    public void SetBossSkillActive(int skillId) => PlayDataManager.Instance.SetBossSkill(skillId);

    public bool IsBossSkillUnActived(int skillId) => !PlayDataManager.Instance.GetBossSkillState(skillId);

    /// <summary>Returns the next reward for each boss. The reward for all bosses together comes first.</summary>
    public List<int> GetBossRwdIDLst()
    {
        var next = new SortedDictionary<int, int>();
        foreach (var row in BossRewardDictionary.GetParamList())
        {
            if (!next.ContainsKey(row.bossID) && GetBossRewardStep(row.bossID) < row.count)
                next.Add(row.bossID, row.id);
            if (next.ContainsKey(AllBossesId))
                break;
        }

        return [.. next.Values];
    }

    public bool IsBossCanGetRwd(BossReward reward)
    {
        var wins = reward.bossID == AllBossesId
            ? PlayDataManager.Instance.GetAllBeatCount()
            : PlayDataManager.Instance.GetSingleBeatCount(reward.bossID);
        return wins >= reward.count;
    }

    public bool IsBossHasRwdCanGet() => CountClaimableBossRewards() > 0;

    public int CountClaimableBossRewards() => GetBossRwdIDLst().Count(id => IsBossCanGetRwd(BossRewardDictionary.GetParam(id)!));

    /// <summary>Called when the player has taken a reward, so that the next one follows.</summary>
    public void UpdateBossRwdStep(int rewardId)
    {
        if (BossRewardDictionary.GetParam(rewardId) is not { } reward)
            return;
        PlayDataControl.SetData(GetBossRewardStepKey(reward.bossID), reward.count);
        RedDotCtr.I.NotifyAll(RedDotType.Boss_Rwd);
    }

    private IEnumerable<(int Boss, int Degree)> FindUnbeatenBosses(int item)
        => from degree in Enumerable.Range(0, MaxBossDegree + 1)
           from boss in BossInfoDictionary.GetParamList().OrderBy(static boss => boss.missionID)
           let win = boss.id + degree * FirstKillIdsPerDegree
           where PlayDataManager.Instance.CheckPassWithUnlock(boss.missionID, showMessage: false) && GetMaxUnlockedDegree(boss.id) >= degree
               && PlayDataControl.GetData(StrConst.BossFirstKillReward + win) == 0
               && (item == 0 || ItemDropHelper.ContainsItem(BossFirstKillDictionary.GetParam(win)?.rewardLst.FirstOrDefault() ?? "", item))
           select (boss.id, degree);

    private static string GetBossRewardStepKey(int bossId) => StrConst.GetBossRwdStep + (bossId == AllBossesId ? AllBossesKeySuffix : bossId);

    private static int GetBossRewardStep(int bossId) => PlayDataControl.GetData(GetBossRewardStepKey(bossId));
}

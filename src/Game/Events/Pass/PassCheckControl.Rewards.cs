namespace Proj_pavik;

public sealed partial class PassCheckControl
{
    private const int NothingClaimedState = 0;
    private const int FreeClaimedState = 1;
    private const int AllClaimedState = 2;

    /// <summary>The season's rewards by their ids, from the first level on.</summary>
    public OrderedDictionary<int, MedalReward> rewardDic { get; } = [];

    /// <summary>The items that are shown as highlights of the paid track, the best first.</summary>
    public List<ShowMedalRwd> advanceRwdLst { get; private set; } = [];

    public int GetMedelRewardID(int level) => level + LoopIndex * MissionIdsPerLoop;

    public List<MedalReward> GetRwdLst() => [.. rewardDic.Values];

    /// <summary>Returns all rewards that the player gets for a level. Levels above the highest one have the same rewards as the highest.</summary>
    public List<UserItemData> GetRwdLstByLv(int level)
    {
        if (!rewardDic.TryGetValue(GetMedelRewardID(Math.Min(level, GetMaxLevel())), out var row))
            return [];
        return [.. TempDataManager.SplitRewards(row.rewardIDLst), .. IsQualify ? TempDataManager.SplitRewards(row.advancedRewardLst) : []];
    }

    /// <summary>Returns which rewards of a level the player has taken: 0 for none, 1 for the free one, 2 for the free and the paid one.</summary>
    public int GetRewardState(int level) => SetDataManager.GetData(GetRewardKey(season.phase, level));

    public void SetRewardState(int level, int state)
    {
        SetDataManager.SetData(GetRewardKey(season.phase, level), state);
        RedDotCtr.I.NotifyAll(RedDotType.PassCheckRwd);
    }

    /// <summary>Whether a reached level has a reward that the player can take.</summary>
    public bool HasUnclaimedReward(int level) => GetRewardState(level) < (IsQualify ? AllClaimedState : FreeClaimedState);

    /// <summary>Gives the rewards of a level. The caller has to check that the player has reached the level.</summary>
    /// <returns>False if the player gets nothing. If everything was taken before, the result is still true.</returns>
    public bool ReceiveReward(int level, bool byVideo)
    {
        var state = GetRewardState(level);
        if (state == AllClaimedState)
            return true;
        var takesFree = state == NothingClaimedState;
        var takesPaid = IsTrackEarnedByVideos ? byVideo || !takesFree : IsQualify;
        if (!takesFree && !takesPaid)
            return false;
        if (!rewardDic.TryGetValue(GetMedelRewardID(level), out var row))
        {
            Log.Error($"当前奖励字典中不存在该KEY：{GetMedelRewardID(level)}");
            return false;
        }

        SetRewardState(level, takesPaid ? AllClaimedState : FreeClaimedState);
        TempDataManager.Instance.ShowAndGive(GetRewards(row, takesFree, takesPaid), RewardReason);
        return true;
    }

    /// <summary>Gives the rewards that the player has earned in past seasons but not taken.</summary>
    public void EndTimeReward()
    {
        var rewards = new List<UserItemData>();
        for (var phase = 1; phase < season.phase; phase++)
            ClaimRemainingRewards(phase, rewards);
        TempDataManager.Instance.ShowAndGive(rewards, RewardReason.ForAutoClaimedReward);
    }

    private static string GetRewardKey(int phase, int level) => $"{StrConst.MedalRwdState_}{phase}_{level}";

    private static int[] GetRewards(MedalReward row, bool isFree, bool isPaid)
    {
        var free = isFree ? row.rewardIDLst.Take(2) : [];
        var paid = isPaid ? row.advancedRewardLst.Take(2) : [];
        return [.. free, .. paid];
    }

    private void ClaimRemainingRewards(int phase, List<UserItemData> rewards)
    {
        var reached = GetLevelByExp(SetDataManager.GetData(StrConst.AllExp_ + phase)).Level;
        var hasTrack = HasPaidTrack(phase);
        for (var level = 1; level <= reached; level++)
        {
            var key = GetRewardKey(phase, level);
            var state = SetDataManager.GetData(key);
            var last = hasTrack ? AllClaimedState : FreeClaimedState;
            if (state >= last || MedalRewardDictionary.GetParam(GetLoopIndex(phase) * MissionIdsPerLoop + level) is not { } row)
                continue;
            SetDataManager.SetData(key, last);
            rewards.AddRange(TempDataManager.SplitRewards(GetRewards(row, state == NothingClaimedState, hasTrack)));
        }
    }

    private void LoadRewards()
    {
        rewardDic.Clear();
        for (var level = 1; level <= GetMaxLevel(); level++)
            if (MedalRewardDictionary.Contain(GetMedelRewardID(level)))
                rewardDic.Add(GetMedelRewardID(level), MedalRewardDictionary.GetParam(GetMedelRewardID(level))!);
        advanceRwdLst = [.. rewardDic.Values
            .Where(static row => row.showWeight != 0)
            .Select(static row => new ShowMedalRwd(row.showWeight, row.advancedRewardLst[0]))
            .Order()];
    }

    /// <summary>An item that is shown as a highlight of the pass's paid track.</summary>
    /// <param name="W">The weight for sorting; the item with the highest one comes first.</param>
    public sealed record ShowMedalRwd(int W, int ID) : IComparable<ShowMedalRwd>
    {
        public int CompareTo(ShowMedalRwd? other) => (other?.W ?? 0).CompareTo(W);
    }
}

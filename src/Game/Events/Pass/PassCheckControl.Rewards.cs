namespace Proj_pavik;

public sealed partial class PassCheckControl
{
    private const int NothingTaken = 0;
    private const int FreeTaken = 1;
    private const int AllTaken = 2;

    /// <summary>The season's rewards by their ids, from the first level on.</summary>
    public OrderedDictionary<int, MedalReward> rewardDic { get; } = [];

    /// <summary>What the paid track is shown with, the best first.</summary>
    public List<ShowMedalRwd> advanceRwdLst { get; private set; } = [];

    public int GetMedelRewardID(int level) => level + LoopIndex * FirstOfLoop;

    public List<MedalReward> GetRwdLst() => [.. rewardDic.Values];

    /// <summary>All that a level brings this player; above the highest one, what that brings.</summary>
    public List<UserItemData> GetRwdLstByLv(int level)
    {
        if (!rewardDic.TryGetValue(GetMedelRewardID(Math.Min(level, GetMaxLevel())), out var row))
            return [];
        return [.. TempDataManager.SplitRewards(row.rewardIDLst), .. IsQualify ? TempDataManager.SplitRewards(row.advancedRewardLst) : []];
    }

    /// <summary>0 as long as nothing was taken, 1 with the free reward, 2 with both.</summary>
    public int GetRewardState(int level) => Record.GetData(KeyOfReward(level));

    public void SetRewardState(int level, int state)
    {
        Record.SetData(KeyOfReward(level), state);
        RedDotCtr.I.NotifyAll(RedDotType.PassCheckRwd);
    }

    /// <summary>Whether a level that is reached has something to take.</summary>
    public bool CanTake(int level) => GetRewardState(level) < (IsQualify ? AllTaken : FreeTaken);

    /// <summary>Gives what a level has for this player. Whoever offers it has seen to it that it is reached.</summary>
    /// <returns>False when there is nothing for him.</returns>
    public bool ReceiveReward(int level, bool byVideo)
    {
        var state = GetRewardState(level);
        if (state == AllTaken)
            return true;
        var takesFree = state == NothingTaken;
        var takesPaid = IsForVideos ? byVideo || !takesFree : IsQualify;
        if (!takesFree && !takesPaid)
            return false;
        if (!rewardDic.TryGetValue(GetMedelRewardID(level), out var row))
        {
            Log.Error($"当前奖励字典中不存在该KEY：{GetMedelRewardID(level)}");
            return false;
        }

        SetRewardState(level, takesPaid ? AllTaken : FreeTaken);
        TempDataManager.Instance.Give([.. takesFree ? row.rewardIDLst.Take(2) : [], .. takesPaid ? row.advancedRewardLst.Take(2) : []], Way);
        return true;
    }

    private string KeyOfReward(int level) => $"{StrConst.MedalRwdState_}{season.phase}_{level}";

    private void ReadRewards()
    {
        rewardDic.Clear();
        for (var level = 1; level <= GetMaxLevel(); level++)
            if (MedalRewardDictionary.Contain(GetMedelRewardID(level)))
                rewardDic.Add(GetMedelRewardID(level), MedalRewardDictionary.GetParam(GetMedelRewardID(level))!);
        advanceRwdLst = [.. rewardDic.Values.Where(static row => row.showWeight != 0).Select(static row => new ShowMedalRwd(row.showWeight, row.advancedRewardLst[0])).Order()];
    }

    /// <summary>An item that the paid track is shown with.</summary>
    /// <param name="W">The highest comes first.</param>
    public sealed record ShowMedalRwd(int W, int ID) : IComparable<ShowMedalRwd>
    {
        public int CompareTo(ShowMedalRwd? other) => (other?.W ?? 0).CompareTo(W);
    }
}

namespace Proj_pavik;

/// <summary>A surprise gift with three rewards, each locked at first. Its data are stored in the player's progress.</summary>
public sealed class LTGiftPack(int id)
{
    /// <summary>The number of rewards. Their places are numbered from 1.</summary>
    public const int RewardCount = 3;

    public int Id => id;

    /// <summary>How many more rewards the player can unlock for free.</summary>
    public int FreeUnlock { get => Progress.GetData("LTGiftPackFreeUnlock_" + id); set => Progress.SetData("LTGiftPackFreeUnlock_" + id, value); }

    /// <summary>The rewards, as ids of <see cref="LTRewardDetail"/>.</summary>
    public IEnumerable<int> Rewards => Enumerable.Range(1, RewardCount).Select(GetReward);

    public bool IsEmpty => Count(GiftPackState.Obatained) == RewardCount;

    private static PlayDataControl Progress => PlayDataControl.I;

    /// <summary>Starts a new gift with these rewards.</summary>
    public void SavePack(IReadOnlyList<int> rewards, long endTime, int freeUnlocks)
    {
        Progress.SetData("LTGiftPackId_" + id, id);
        DailyDataControl.I.SetTimeSpan(StrConst.LTGiftPackLeftTimePrefix + id, endTime);
        FreeUnlock = freeUnlocks;
        for (var place = 1; place <= RewardCount; place++)
        {
            Progress.SetData($"LTGiftPackRewardId_{place}_{id}", rewards[place - 1]);
            SetState(place, GiftPackState.Locked);
        }
    }

    public int GetReward(int place) => Progress.GetData($"LTGiftPackRewardId_{place}_{id}");

    public GiftPackState GetGiftPackState(int place) => (GiftPackState)Progress.GetData($"LTGiftPackRewardState_{place}_{id}");

    public void SetState(int place, GiftPackState state) => Progress.SetData($"LTGiftPackRewardState_{place}_{id}", (int)state);

    public int Count(GiftPackState state) => Enumerable.Range(1, RewardCount).Count(place => GetGiftPackState(place) == state);
}

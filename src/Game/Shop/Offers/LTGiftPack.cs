namespace Proj_pavik;

/// <summary>A surprise gift with three rewards, each locked at first. Its data are stored in the player's progress.</summary>
public sealed class LTGiftPack(int id)
{
    /// <summary>The number of rewards. Their places are numbered from 1.</summary>
    public const int RewardCount = 3;

    public int Id => id;

    /// <summary>How many more rewards the player can unlock for free.</summary>
    public int FreeUnlock { get => PlayDataControl.GetData("LTGiftPackFreeUnlock_" + id); set => PlayDataControl.SetData("LTGiftPackFreeUnlock_" + id, value); }

    /// <summary>The rewards, as ids of <see cref="LTRewardDetail"/>.</summary>
    public IEnumerable<int> RewardIds => Enumerable.Range(1, RewardCount).Select(GetRewardId);

    public bool AreAllRewardsObtained => CountRewards(GiftPackState.Obatained) == RewardCount;

    private static PlayDataControl PlayDataControl => PlayDataControl.I;

    /// <summary>Starts a new gift with these rewards.</summary>
    public void SavePack(IReadOnlyList<int> rewards, long endTime, int freeUnlocks)
    {
        PlayDataControl.SetData("LTGiftPackId_" + id, id);
        DailyDataControl.I.SetTimeSpan(StrConst.LTGiftPackLeftTimePrefix + id, endTime);
        FreeUnlock = freeUnlocks;
        for (var place = 1; place <= RewardCount; place++)
        {
            PlayDataControl.SetData($"LTGiftPackRewardId_{place}_{id}", rewards[place - 1]);
            SetRewardState(place, GiftPackState.Locked);
        }
    }

    public int GetRewardId(int place) => PlayDataControl.GetData($"LTGiftPackRewardId_{place}_{id}");

    public GiftPackState GetGiftPackState(int place) => (GiftPackState)PlayDataControl.GetData($"LTGiftPackRewardState_{place}_{id}");

    public void SetRewardState(int place, GiftPackState state) => PlayDataControl.SetData($"LTGiftPackRewardState_{place}_{id}", (int)state);

    public int CountRewards(GiftPackState state) => Enumerable.Range(1, RewardCount).Count(place => GetGiftPackState(place) == state);
}

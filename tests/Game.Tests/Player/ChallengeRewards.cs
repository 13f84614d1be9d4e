using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Computes what bosses, tides and runs bring in a day on average, if the player uses all tries and watches all videos that double the loot.</summary>
internal static class ChallengeRewards
{
    public const int CoinsCollectedByGoodPilot = 500;

    private const int HighestDifficultyMissionIdOffset = 20_000;
    private const int FullChance = 10000;

    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    /// <param name="won">The missions that were won, which open their bosses.</param>
    /// <param name="power">The player's power, which opens the tides.</param>
    public static IEnumerable<(int Item, double Count)> GetDailyItems(IReadOnlySet<int> won, double power)
        => [.. GetBossItems(won), .. GetInfinityModeItems(power), .. GetResourceChallengeItems(won)];

    /// <summary>The rewards for the first win over a boss, for each open boss and each degree of difficulty.</summary>
    public static IEnumerable<BossFirstKill> GetFirstWinRewards(IReadOnlySet<int> won)
        => BossFirstKillDictionary.GetParamList().Where(win => won.Contains(BossInfoDictionary.GetParam(win.bossID)!.missionID));

    private static IEnumerable<(int Item, double Count)> GetBossItems(IReadOnlySet<int> won)
    {
        const int Film = 2;
        var open = BossInfoDictionary.GetParamList().FindAll(boss => won.Contains(boss.missionID));
        return from boss in open
               from drop in ItemDropHelper.Parse(MissionDictionary.GetParam(boss.id + HighestDifficultyMissionIdOffset)!.resources)
               select (drop.ItemID, (double)Film * (Constants.BossChallengeTime + 1) / open.Count * drop.ItemNum * drop.Weight / FullChance);
    }

    /// <summary>The rewards for flying the hardest open tide to its end: its last boxes, and for a video half as many again of each kind.</summary>
    private static IEnumerable<(int Item, double Count)> GetInfinityModeItems(double power)
    {
        if (InfinityStageDictionary.GetParamList().FindLast(stage => stage.playerRank <= power) is not { } tide)
            return [];
        var boxes = InfinityWaveDictionary.GetParamList()
            .Where(wave => wave.difficult == tide.id)
            .SelectMany(static wave => wave.overDrop)
            .TakeLast(Constants.InfinityBoxMax);
        return boxes.GroupBy(static box => box).SelectMany(static kind => GetAverageContents(kind.Key, kind.Count() + (kind.Count() + 1) / 2));
    }

    /// <summary>The average loot of the hardest runs for gold, for equipment and through the maze, multiplied by the wheel.</summary>
    private static IEnumerable<(int Item, double Count)> GetResourceChallengeItems(IReadOnlySet<int> won)
    {
        var tries = ResourceChallengeControl.DailyRSChallengeTimes + ResourceChallengeControl.DailyADRSChallengeTimes;
        return from run in ResourceChallengeDictionary.GetParamList()
               where won.Contains(run.LockID)
               group run by run.modelId into runs
               from loot in ChallengeLoot.CalculateRewards(runs.Last(), runs.Key == (int)BattleMode.RS_Gold ? CoinsCollectedByGoodPilot : 1)
               from found in GetAverageContents(loot.ID, loot.Num)
               select (found.Item, found.Count * tries * CampaignPlayer.GetAverageVictoryWheelFactor(found.Item));
    }

    /// <summary>Returns the average contents of the items if they can be opened, or else the items themselves.</summary>
    public static IEnumerable<(int Item, double Count)> GetAverageContents(int item, double count)
        => STRItemDictionary.GetParam(item) is { Type: STRItemType.RandomSameNum } box
            ? GetAveragePoolItems(box.ItemEffectArray[0].GetInt(0)).Select(found => (found.Item, found.Count * count))
            : [(item, count)];

    /// <summary>Returns the average items of one draw from the pool.</summary>
    public static IEnumerable<(int Item, double Count)> GetAveragePoolItems(int pool)
    {
        var outcomes = DropPoolDictionary.GetParamList().FindAll(row => row.poolid == pool);
        var all = outcomes.Sum(static row => row.weight);
        return from row in outcomes
               from found in row.jumpid == 0 ? [(Item: row.itemid, Count: (double)row.itemnum)] : GetAveragePoolItems(row.jumpid)
               select (found.Item, found.Count * row.weight / all);
    }
}

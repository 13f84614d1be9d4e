using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>What a day of bosses, tides and runs brings on average, with all tries and doublings for films.</summary>
internal static class ChallengeDay
{
    public const int CoinsOfAGoodPilot = 500;

    private const int HighestDegree = 20_000;
    private const int Certain = 10000;

    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    /// <param name="won">Missions, which open their bosses.</param>
    /// <param name="power">It opens the tides.</param>
    public static IEnumerable<(int Item, double Count)> Loot(IReadOnlySet<int> won, double power) => [.. Bosses(won), .. Tides(power), .. Runs(won)];

    /// <summary>Bosses whose first defeat in a degree can pay.</summary>
    public static IEnumerable<BossFirstKill> FirstWins(IReadOnlySet<int> won)
        => BossFirstKillDictionary.GetParamList().Where(win => won.Contains(BossInfoDictionary.GetParam(win.bossID)!.missionID));

    private static IEnumerable<(int Item, double Count)> Bosses(IReadOnlySet<int> won)
    {
        const int Film = 2;
        var open = BossInfoDictionary.GetParamList().FindAll(boss => won.Contains(boss.missionID));
        return from boss in open
               from drop in ItemDropHelper.Parse(MissionDictionary.GetParam(boss.id + HighestDegree)!.resources)
               select (drop.ItemID, (double)Film * (Constants.BossChallengeTime + 1) / open.Count * drop.ItemNum * drop.Weight / Certain);
    }

    /// <summary>A whole run of the hardest one, which leaves its last boxes, and half as many of each kind for a film.</summary>
    private static IEnumerable<(int Item, double Count)> Tides(double power)
    {
        if (InfinityStageDictionary.GetParamList().FindLast(stage => stage.playerRank <= power) is not { } tide)
            return [];
        var boxes = InfinityWaveDictionary.GetParamList().Where(wave => wave.difficult == tide.id).SelectMany(static wave => wave.overDrop).TakeLast(Constants.InfinityBoxMax);
        return boxes.GroupBy(static box => box).SelectMany(static kind => Open(kind.Key, kind.Count() + (kind.Count() + 1) / 2));
    }

    /// <summary>The hardest for gold, for equipment and through the maze, with the wheel behind each.</summary>
    private static IEnumerable<(int Item, double Count)> Runs(IReadOnlySet<int> won)
    {
        var tries = ResourceChallengeControl.DailyRSChallengeTimes + ResourceChallengeControl.DailyADRSChallengeTimes;
        return from run in ResourceChallengeDictionary.GetParamList()
               where won.Contains(run.LockID)
               group run by run.modelId into runs
               from loot in ChallengeLoot.Count(runs.Last(), runs.Key == (int)BattleMode.RS_Gold ? CoinsOfAGoodPilot : 1)
               from found in Open(loot.ID, loot.Num)
               select (found.Item, found.Count * tries * CampaignPlayer.WheelOn(found.Item));
    }

    /// <summary>What the items bring on average once their owner has them.</summary>
    public static IEnumerable<(int Item, double Count)> Open(int item, double count)
        => STRItemDictionary.GetParam(item) is { Type: STRItemType.RandomSameNum } box
            ? Contents(box.ItemEffectArray[0].GetInt(0)).Select(found => (found.Item, found.Count * count))
            : [(item, count)];

    /// <summary>What a draw from the pool brings on average.</summary>
    public static IEnumerable<(int Item, double Count)> Contents(int pool)
    {
        var outcomes = DropPoolDictionary.GetParamList().FindAll(row => row.poolid == pool);
        var all = outcomes.Sum(static row => row.weight);
        return from row in outcomes
               from found in row.jumpid == 0 ? [(Item: row.itemid, Count: (double)row.itemnum)] : Contents(row.jumpid)
               select (found.Item, found.Count * row.weight / all);
    }
}

/*
 * Turns a row of InfinityWave into a stage id and a zero-based wave index. Draw picks a random
 * pool among those whose rate the row lists, DrawMission picks a mission from that pool, and
 * randomType decides which of its waves is used. Every dead end gives null, so callers need a
 * fallback.
 */
namespace Proj_pavik;

/// <summary>Picks a wave of the campaign for an open-ended battle.</summary>
internal static class BorrowedWave
{
    private const int Early = 0;
    private const int Last = 1;
    private const int LastOfChapter = 2;

    /// <summary>A stage and the place of one of its waves; none when the rows lead nowhere.</summary>
    public static (int Stage, int Index)? Draw(InfinityWave wave)
    {
        var pools = InfinityRateDictionary.GetParamList().FindAll(rate => wave.enemyRate.Contains(rate.rate));
        if (pools.Count == 0)
        {
            CLog.Error("wave或rate不存在");
            return null;
        }

        var pool = Utils_Random.GetRandom(pools);
        if (StageDictionary.GetParam(DrawMission(pool, wave.randomType)) is not { enemyTeamIDs: { Length: > 0 } waves } stage)
        {
            CLog.Error("wave或rate不存在");
            return null;
        }

        var last = waves.Length - 1;
        switch (wave.randomType)
        {
            case Early when pool.randomWave.Length > 0:
                // Entries count from 1, and the last wave is left out if there are others: with 5
                // waves, entry 5 becomes index 4 and is cut to 3. A single wave gives 0.
                return (stage.id, Math.Clamp(Utils_Random.GetRandom(pool.randomWave) - 1, 0, Math.Max(0, last - 1)));
            case Last or LastOfChapter:
                return (stage.id, last);
            default:
                CLog.Error($"{wave.id}不存在");
                return null;
        }
    }

    private static int DrawMission(InfinityRate pool, int kind)
    {
        if (pool.randomChapter.Length == 0)
            return pool.randomMission.Length == 0 ? 0 : Utils_Random.GetRandom(pool.randomMission);
        if (ChapterDictionary.GetParam(Utils_Random.GetRandom(pool.randomChapter)) is not { Missions: { Length: > 0 } missions })
            return 0;
        // Only LastOfChapter gets the final mission, unless the chapter has just one.
        return kind == LastOfChapter || missions.Length == 1 ? missions[^1] : Utils_Random.GetRandom(missions[..^1]);
    }
}

namespace Proj_pavik;

/// <summary>Picks random waves of the campaign, for modes that have no waves of their own.</summary>
internal static class CampaignWavePicker
{
    private const int EarlyWaveType = 0;
    private const int LastWaveType = 1;
    private const int LastWaveOfChapterType = 2;

    /// <summary>Picks a random wave of the kind in <paramref name="wave"/>, and returns its stage and index; null if the tables have none.</summary>
    public static (int Stage, int Index)? PickRandomWave(InfinityWave wave)
    {
        var pools = FindWavePools(wave);
        if (pools.Count == 0)
        {
            CLog.Error("wave或rate不存在");
            return null;
        }

        var pool = Utils_Random.GetRandom(pools);
        if (StageDictionary.GetParam(PickRandomMissionId(pool, wave.randomType)) is not { enemyTeamIDs: { Length: > 0 } waves } stage)
        {
            CLog.Error("wave或rate不存在");
            return null;
        }

        switch (FindWaveIndexes(pool, wave.randomType, waves.Length))
        {
            case [var only]:
                return (stage.id, only);
            case { Length: > 0 } places:
                return (stage.id, Utils_Random.GetRandom(places));
            default:
                CLog.Error($"{wave.id}不存在");
                return null;
        }
    }

    /// <summary>Returns whether <see cref="PickRandomWave"/> could return the wave <paramref name="index"/> of <paramref name="stage"/>.</summary>
    public static bool CanPickWave(InfinityWave wave, int stage, int index)
        => StageDictionary.GetParam(stage) is { enemyTeamIDs.Length: var waves }
            && FindWavePools(wave).Exists(pool => FindMissionIds(pool, wave.randomType).Contains(stage)
                && FindWaveIndexes(pool, wave.randomType, waves).Contains(index));

    private static List<InfinityRate> FindWavePools(InfinityWave wave)
        => InfinityRateDictionary.GetParamList().FindAll(rate => wave.enemyRate.Contains(rate.rate));

    private static int[] FindWaveIndexes(InfinityRate pool, int kind, int waves) => kind switch
    {
        EarlyWaveType => Array.ConvertAll(pool.randomWave, number => Math.Clamp(number - 1, 0, Math.Max(0, waves - 2))),
        LastWaveType or LastWaveOfChapterType => [waves - 1],
        _ => [],
    };

    private static IEnumerable<int> FindMissionIds(InfinityRate pool, int kind)
        => pool.randomChapter.Length == 0 ? pool.randomMission : pool.randomChapter.SelectMany(chapter => FindMissionIds(chapter, kind));

    // The last mission of a chapter is only used for waves that ask for it; all other waves use the missions before it.
    private static int[] FindMissionIds(int chapter, int kind) => ChapterDictionary.GetParam(chapter)?.Missions switch
    {
        null => [],
        { Length: <= 1 } missions => missions,
        var missions => kind == LastWaveOfChapterType ? missions[^1..] : missions[..^1],
    };

    private static int PickRandomMissionId(InfinityRate pool, int kind)
    {
        var missions = pool.randomChapter.Length == 0 ? pool.randomMission : FindMissionIds(Utils_Random.GetRandom(pool.randomChapter), kind);
        return missions.Length == 0 ? 0 : Utils_Random.GetRandom(missions);
    }
}

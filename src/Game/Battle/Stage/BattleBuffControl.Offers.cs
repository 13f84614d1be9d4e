namespace Proj_pavik;

/// <content>Decides which buffs the player can choose from.</content>
public sealed partial class BattleBuffControl
{
    private const int InfinityOfferSize = 3;

    // The id of a row of InfinityWave is its difficulty times this number, plus the number of the wave.
    private const int WaveIdsPerDifficulty = 10000;

    private const int MissionIdsPerChapter = 1000;
    private const int BonusGroupId = 3;

    private static RunTimeShip_P? Ship => StageDataManager.RuntimePlayer;

    private static int InfinityDifficulty => ChallengeControl.I.GetInfinityLastDif();

    /// <summary>Lists the waves of the infinity mode that offer buffs to the player.</summary>
    public void InitBattleBuffWaves()
    {
        var waves = InfinityWaveDictionary.GetParamList()
            .Where(static wave => wave.overBuff.Length > 0 && wave.id / WaveIdsPerDifficulty == InfinityDifficulty);
        StageDataManager.BattleBuffWaves.AddRange(waves.Select(static wave => wave.id % WaveIdsPerDifficulty));
    }

    /// <summary>Returns how many waves are left until the next offer of buffs, or -1 if no more offer comes.</summary>
    public int NextBuffLeft()
    {
        var now = StageConstData.GetStageData(StrConst.CurrentWaveIndex);
        var waves = StageDataManager.BattleBuffWaves;
        var next = waves.FindIndex(wave => wave >= now);
        if (next < 0)
            return -1;
        var left = waves[next] - now;
        if (left == 0)
            waves.RemoveAt(next);
        return left;
    }

    private static bool IsForDifficulty(BattleBuff row, int difficulty) => row.Difficulty.Length == 0 || row.Difficulty.Contains(difficulty);

    private static bool IsConditionMet(BattleBuff row)
        => row.Determine is not { values.Length: > 0 } condition || DetermineInterpreter.Interpreter(condition, Ship);

    private static Utils_Random.RW ToWeightedEntry(BattleBuff row, int type) => new(row.id, row.Weight, type);

    private void PickOfferedBuffs()
    {
        SelectIds.Clear();
        if (presetBuffIds.Length >= offeredBuffCount)
        {
            SelectIds.AddRange(presetBuffIds.Length == offeredBuffCount ? presetBuffIds : Utils_Random.GetRandom([.. presetBuffIds], offeredBuffCount));
            return;
        }

        SelectIds.AddRange(presetBuffIds);
        var taken = GetExclusiveTypes(SelectIds);
        var chapter = (StageConstData.C_Stage?.id ?? 0) / MissionIdsPerChapter;
        var entries = BattleBuffDictionary.GetParamList()
            .Where(row => row.CheckType == 0 && !presetBuffIds.Contains(row.id)
                && IsForDifficulty(row, chapter) && !taken.Contains(row.Type) && IsConditionMet(row))
            .Select(static row => ToWeightedEntry(row, 0)).ToList();
        SelectIds.AddRange(Utils_Random.GetRandomByWeight(entries, offeredBuffCount - presetBuffIds.Length, onePerType: false, keepPicked: false));
    }

    /// <param name="offer">The level of the buffs, and then pairs: a group of buffs, and how many to draw.</param>
    private void PickInfinityBuffs(string offer)
    {
        if (ParseNumbers(offer, ',') is not [var level, .. var wanted])
            return;
        SelectIds.Clear();
        var open = BattleBuffDictionary.GetParamList()
            .Where(row => row.CheckType == 1 && row.BuffLevel == level && IsForDifficulty(row, InfinityDifficulty))
            .Where(row => GetBattleBuffTimes(row.id) <= row.BuffCount && IsConditionMet(row)).ToList();
        var entries = new List<Utils_Random.RW>();
        foreach (var pair in wanted.Chunk(2))
        {
            if (pair is not [var group, var count] || !open.Exists(row => row.BuffGroup == group))
                continue;
            entries.AddRange(open.Where(row => row.BuffGroup == group).Select(static row => ToWeightedEntry(row, row.Type)));
            SelectIds.AddRange(Utils_Random.GetRandomByWeight(entries, count, onePerType: true, keepPicked: true));
        }

        var bonus = open.FindAll(static row => row.BuffGroup == BonusGroupId);
        if (SelectIds.Count < InfinityOfferSize && bonus.Count > 0 && Utils_Random.GetRandom(0, 100) <= (10 * bonus.Count) + 70)
            AddRandomBuffsToOffer(bonus, 1);
        if (SelectIds.Count < InfinityOfferSize)
            AddRandomBuffsToOffer(open, InfinityOfferSize - SelectIds.Count);
    }

    // Adds buffs to the offer, but no buff with the same Type as a buff that is already offered, and no buff of BuffType 0 twice.
    private void AddRandomBuffsToOffer(List<BattleBuff> rows, int count)
    {
        var taken = GetExclusiveTypes(SelectIds);
        var fitting = rows.Where(row => !taken.Contains(row.Type) && !(row.BuffType == 0 && SelectIds.Contains(row.id)));
        var entries = fitting.Select(static row => ToWeightedEntry(row, row.Type)).ToList();
        SelectIds.AddRange(Utils_Random.GetRandomByWeight(entries, count, onePerType: true, keepPicked: false));
    }

    // Type 0 is left out, because buffs of Type 0 do not exclude each other.
    private static HashSet<int> GetExclusiveTypes(List<int> ids)
        => [.. ids.Select(static id => BattleBuffDictionary.GetParam(id)?.Type ?? 0).Where(static type => type != 0)];
}

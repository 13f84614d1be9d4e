/*
 * Prints a table with one row for each battle, then a line for each chapter with several level
 * battles, then one for each other mode. All grouping rests on the digits of the mission number:
 * thousands are the chapter, hundreds the track, and the last two digits the mission within it.
 * Repeated numbers are removed first, because the later steps count and index battles by number.
 */
using System.Globalization;
using System.Text;
using Proj_pavik;

namespace Pavik.Gallery;

/// <summary>Prints what was measured in battles, how the tracks of a chapter compare, and how often modes are won without dodging.</summary>
internal static class BattleMetricsTable
{
    public static void Print(IReadOnlyCollection<BattleMetrics> battles)
    {
        if (battles.Count == 0)
            return;
        // A battle that was asked for by itself and also with its chapter was flown twice, but is listed once.
        battles = [.. battles.DistinctBy(static battle => battle.MissionId)];
        // ToDictionary throws on a repeated key, so this must come after DistinctBy.
        var first = battles.Where(static battle => battle.Mode == BattleMode.LevelMode && GetTrackIndex(battle) == 0)
            .ToDictionary(static battle => battle.MissionId);
        PrintRow("battle", "bullets", "times", "hits", "gap", "seconds", "small", "at last", "large", "boss", "first", "stands", "chases", "misses");
        // Puts the tracks of one mission next to each other: 1001, 1101, 1201, and only then 1002.
        foreach (var battle in battles.OrderBy(static battle => (battle.MissionId / 1000, battle.MissionId % 100, battle.MissionId)))
        {
            // For 1201 the track is 2, so this looks up 1001. If that battle was not flown the
            // result is null, the division below gives null too, and the cell stays blank.
            var onFirstTrack = first.GetValueOrDefault(battle.MissionId - GetTrackIndex(battle) * 100);
            PrintRow(
                battle.MissionId,
                battle.AverageDangerCount,
                battle.AverageDangerCount / onFirstTrack?.AverageDangerCount,
                battle.HitCount,
                battle.MinWidestGap,
                (int)battle.DurationSeconds,
                battle.EarlySmallEnemyKillSeconds,
                battle.LateSmallEnemyKillSeconds,
                battle.LargeEnemyKillSeconds,
                battle.BossFightSeconds,
                battle.FirstFireSeconds,
                battle.StationaryPilotResult,
                battle.ChasingPilotResult,
                battle.BrokenRulesText);
        }

        var missions = battles.Where(static battle => battle.Mode == BattleMode.LevelMode);
        // A chapter with a single battle has nothing to compare and gets no line.
        var chapters = missions.GroupBy(static battle => battle.MissionId / 1000).Where(static chapter => chapter.Count() > 1);
        foreach (var chapter in chapters.OrderBy(static chapter => chapter.Key))
        {
            var tracks = chapter.GroupBy(GetTrackIndex).OrderBy(static track => track.Key);
            // Tracks are already sorted, so index 0, the divisor below, holds the average of the
            // lowest track present.
            var bullets = tracks.Select(static track => track.Average(static battle => battle.AverageDangerCount)).ToArray();
            var times = bullets.Select(count => count / bullets[0]);
            Console.WriteLine($"Chapter {chapter.Key}: {FormatNumbers(bullets)} bullets, {FormatNumbers(times)} times the first track's");
        }

        var others = battles.Where(static battle => battle.Mode != BattleMode.LevelMode);
        foreach (var mode in others.GroupBy(static battle => battle.Mode).OrderBy(static mode => mode.Key))
            Console.WriteLine($"{mode.Key}: {mode.Count(static battle => battle.IsWonWithoutDodging)} of {mode.Count()} won without dodging");
    }

    /// <summary>
    /// For 1201, the division gives 12 and the remainder 2.
    /// </summary>
    private static int GetTrackIndex(BattleMetrics battle) => battle.MissionId / 100 % 10;

    private static string FormatNumbers(IEnumerable<float> numbers)
        => string.Join(", ", numbers.Select(static number => number.ToString("0.0", CultureInfo.InvariantCulture)));

    /// <summary>
    /// Right-aligns each cell to eight characters, and longer text pushes the rest of its row to
    /// the right. A nullable float is boxed as a plain float or as null, so it is either rounded to
    /// one decimal or left blank.
    /// </summary>
    private static void PrintRow(params ReadOnlySpan<object?> cells)
    {
        var line = new StringBuilder();
        foreach (var cell in cells)
            line.Append(CultureInfo.InvariantCulture, $"{(cell is float number ? MathF.Round(number, 1) : cell),8} ");
        Console.WriteLine(line.ToString().TrimEnd());
    }
}

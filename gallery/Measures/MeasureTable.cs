/*
 * Writes the measured battles to the console in three parts: a row for each battle, a comparison
 * of tracks for each chapter with more than one level battle, and the share won without dodging
 * for each other mode. Chapter, track and place in the chapter are all read from the digits of the
 * mission number. An empty collection prints nothing, not even the headings.
 */
using System.Globalization;
using System.Text;
using Proj_pavik;

namespace Pavik.Gallery;

/// <summary>Prints what was measured in battles, how the tracks of a chapter compare, and how often modes are won without dodging.</summary>
internal static class MeasureTable
{
    public static void Print(IReadOnlyCollection<BattleMeasures> battles)
    {
        if (battles.Count == 0)
            return;
        // A battle that was asked for by itself and also with its chapter was flown twice, but is listed once.
        battles = [.. battles.DistinctBy(static battle => battle.Mission)];
        // Keyed by mission number, which is unique only because duplicates were dropped just
        // before.
        var first = battles.Where(static battle => battle.Mode == BattleMode.LevelMode && GetTrack(battle) == 0).ToDictionary(static battle => battle.Mission);
        Write("battle", "bullets", "times", "hits", "gap", "seconds", "small", "at last", "large", "boss", "first", "stands", "chases", "misses");
        // The hundreds digit counts last, so 1102 follows 1002 and not 1101.
        foreach (var battle in battles.OrderBy(static battle => (battle.Mission / 1000, battle.Mission % 100, battle.Mission)))
        {
            // Subtracting the track's hundreds leads to the same mission on track 0, as from 1102
            // to 1002. Without that battle the ratio is null and prints as blanks.
            var onFirstTrack = first.GetValueOrDefault(battle.Mission - GetTrack(battle) * 100);
            Write(
                battle.Mission, battle.Fire, battle.Fire / onFirstTrack?.Fire, battle.Hits, battle.NarrowestGap, (int)battle.Seconds,
                battle.SmallAtFirst, battle.SmallAtLast, battle.Large, battle.Boss, battle.FirstFire,
                battle.Standing, battle.Chasing, battle.Faults);
        }

        var missions = battles.Where(static battle => battle.Mode == BattleMode.LevelMode);
        var chapters = missions.GroupBy(static battle => battle.Mission / 1000).Where(static chapter => chapter.Count() > 1);
        foreach (var chapter in chapters.OrderBy(static chapter => chapter.Key))
        {
            var tracks = chapter.GroupBy(GetTrack).OrderBy(static track => track.Key);
            // Averages each track over the battles that were flown, so tracks may rest on
            // different numbers of missions. The first entry becomes the divisor, hence the sort
            // before it.
            var bullets = tracks.Select(static track => track.Average(static battle => battle.Fire)).ToArray();
            var times = bullets.Select(count => count / bullets[0]);
            Console.WriteLine($"Chapter {chapter.Key}: {Join(bullets)} bullets, {Join(times)} times the first track's");
        }

        var others = battles.Where(static battle => battle.Mode != BattleMode.LevelMode);
        // Modes appear in the order of their enum values.
        foreach (var mode in others.GroupBy(static battle => battle.Mode).OrderBy(static mode => mode.Key))
            Console.WriteLine($"{mode.Key}: {mode.Count(static battle => battle.IsWonWithoutDodging)} of {mode.Count()} won without dodging");
    }

    private static int GetTrack(BattleMeasures battle) => battle.Mission / 100 % 10;

    private static string Join(IEnumerable<float> numbers)
        => string.Join(", ", numbers.Select(static number => number.ToString("0.0", CultureInfo.InvariantCulture)));

    /// <summary>
    /// The headings pass through here as well, so they share the column width of eight with the
    /// values. Only floats are rounded; whole numbers and texts print as they are, and trailing
    /// blanks are cut.
    /// </summary>
    private static void Write(params ReadOnlySpan<object?> cells)
    {
        var line = new StringBuilder();
        foreach (var cell in cells)
            line.Append(CultureInfo.InvariantCulture, $"{(cell is float number ? MathF.Round(number, 1) : cell),8} ");
        Console.WriteLine(line.ToString().TrimEnd());
    }
}

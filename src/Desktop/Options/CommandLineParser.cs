using System.Globalization;

namespace Pavik.Desktop;

/// <summary>Reads the options of the command line, and lists them for --help and after a mistake.</summary>
internal static class CommandLineParser
{
    // The largest width or height; many graphics cards cannot draw larger pictures.
    private const int MaxWindowSidePixels = 16_384;

    private static readonly CommandLineOption[] KnownOptions =
    [
        new("--size", "540x960", "size of the window", ParseWindowSize),
        new("--data", "DIR", "folder for saved data", (options, value) => options with { DataFolder = Path.GetFullPath(value) }),
        new("--server", "none", "server to play on; 'none' plays offline, which is the default with --seed or --step",
            (options, value) => options with { ServerName = value }),
        new("--seed", "7", "seed of every random source", ParseSeed),
        new("--step", "60", "ignore the real clock: each frame is 1/60 s of game time, and the next one follows at once", ParseFrameRate),
        new("--input", "taps.txt", "input to play back", (options, value) => options with { InputPlaybackFile = value }),
        new("--shot", "300=menu.png", "save a picture of this frame; can be given several times", ParseScreenshot),
        new("--frames", "600", "quit after so many frames", ParseFrameCount),
        new("--team", "90112", "fight this team of enemies, again and again", ParseEnemyTeam),
        new("--weapon", "90102,90103", "try one or several weapons together, of ships or enemies", ParseWeapons),
        new("--horde", "", "hold out against a thousand enemies at once", (options, _) => options with { StartsHordeBattle = true }),
#if !PUBLISHED
        new("--developer", "", "play with the developers' console", (options, _) => options with { IsDeveloperMode = true }),
#endif
        new("--log", "", "show the whole log, not only warnings and errors; the game's own lines need --developer as well",
            (options, _) => options with { IsVerbose = true }),
        new("--help", "", "print these options", (options, _) => options with { WantsHelp = true }),
    ];

    public static string HelpText
        => string.Join('\n', KnownOptions.Select(static option => $"  {option.Name + " " + option.ExampleValue,-22} {option.Description}"));

    /// <summary>Reads the options from the words of the command line; returns null and a message if one of them is wrong.</summary>
    public static ProgramOptions? Parse(ReadOnlySpan<string> words, out string mistake)
    {
        var options = new ProgramOptions();
        mistake = "";
        for (var i = 0; i < words.Length; i++)
        {
            var word = words[i];
            if (KnownOptions.FirstOrDefault(known => known.Name == word) is not { } option)
            {
                mistake = $"There is no option '{word}'. The options are:";
                return null;
            }

            var hasValue = option.ExampleValue.Length > 0;
            if (hasValue)
                i++;
            var value = hasValue && i < words.Length ? words[i] : "";
            if ((hasValue && value.Length == 0) || option.Apply(options, value) is not { } taken)
            {
                var given = i < words.Length ? $", not '{value}'" : "";
                mistake = $"{word} needs a value like '{option.ExampleValue}'{given}. The options are:";
                return null;
            }

            options = taken;
        }

        return options;
    }

    private static ProgramOptions? ParseWindowSize(ProgramOptions options, string value)
        => value.Split('x') is [var width, var height]
            && TryParseCount(width, out var x)
            && TryParseCount(height, out var y)
            && Math.Max(x, y) <= MaxWindowSidePixels
            ? options with { WindowSize = (x, y) }
            : null;

    private static ProgramOptions? ParseSeed(ProgramOptions options, string value)
        => ulong.TryParse(value, NumberStyles.None, CultureInfo.InvariantCulture, out var seed) ? options with { Seed = seed } : null;

    private static ProgramOptions? ParseFrameRate(ProgramOptions options, string value)
        => double.TryParse(value, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var steps) && steps > 0
            ? options with { FixedFrameRate = steps }
            : null;

    private static ProgramOptions? ParseScreenshot(ProgramOptions options, string value)
        => value.Split('=', 2) is [var frame, { Length: > 0 } file] && TryParseCount(frame, out var number)
            ? options with { ScreenshotRequests = [.. options.ScreenshotRequests, new ScreenshotRequest(number, file)] }
            : null;

    private static ProgramOptions? ParseFrameCount(ProgramOptions options, string value)
        => TryParseCount(value, out var frames) ? options with { MaxFrameCount = frames } : null;

    private static ProgramOptions? ParseEnemyTeam(ProgramOptions options, string value)
        => TryParseCount(value, out var team) ? options with { EnemyTeamId = team } : null;

    private static ProgramOptions? ParseWeapons(ProgramOptions options, string value)
    {
        var weapons = new List<int>();
        foreach (var word in value.Split(','))
        {
            if (!TryParseCount(word, out var weapon))
                return null;
            weapons.Add(weapon);
        }

        return options with { WeaponIds = [.. weapons] };
    }

    private static bool TryParseCount(string text, out int count)
        => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out count) && count > 0;
}

using System.Globalization;

namespace Pavik.Desktop;

/// <summary>Reads the options of the command line, and lists them for --help and after a mistake.</summary>
internal static class CommandLine
{
    // The largest width or height; many graphics cards cannot draw larger pictures.
    private const int LargestSize = 16_384;

    private static readonly Option[] Known =
    [
        new("--size", "540x960", "size of the window", TakeSize),
        new("--data", "DIR", "folder for saved data", (options, value) => options with { DataFolder = Path.GetFullPath(value) }),
        new("--server", "none", "server to play on; 'none' plays offline, which is the default with --seed or --step",
            (options, value) => options with { Server = value }),
        new("--seed", "7", "seed of every random source", TakeSeed),
        new("--step", "60", "ignore the real clock: each frame is 1/60 s of game time, and the next one follows at once", TakeStep),
        new("--input", "taps.txt", "input to play back", (options, value) => options with { InputFile = value }),
        new("--shot", "300=menu.png", "save a picture of this frame; can be given several times", TakeShot),
        new("--frames", "600", "quit after so many frames", TakeFrames),
        new("--team", "90112", "fight this team of enemies, again and again", TakeTeam),
        new("--weapon", "90102,90103", "try one or several weapons together, of ships or enemies", TakeWeapons),
        new("--horde", "", "hold out against a thousand enemies at once", (options, _) => options with { IsHorde = true }),
#if !PUBLISHED
        new("--developer", "", "play with the developers' console", (options, _) => options with { IsForDevelopers = true }),
#endif
        new("--log", "", "show the whole log, not only warnings and errors; the game's own lines need --developer as well",
            (options, _) => options with { ShowsLog = true }),
        new("--help", "", "print these options", (options, _) => options with { WantsHelp = true }),
    ];

    public static string Help => string.Join('\n', Known.Select(static option => $"  {option.Name + " " + option.Value,-22} {option.Meaning}"));

    /// <summary>Reads the options from the words of the command line; returns null and a message if one of them is wrong.</summary>
    public static ProgramOptions? Read(ReadOnlySpan<string> words, out string mistake)
    {
        var options = new ProgramOptions();
        mistake = "";
        for (var i = 0; i < words.Length; i++)
        {
            var word = words[i];
            if (Known.FirstOrDefault(known => known.Name == word) is not { } option)
            {
                mistake = $"There is no option '{word}'. The options are:";
                return null;
            }

            var hasValue = option.Value.Length > 0;
            if (hasValue)
                i++;
            var value = hasValue && i < words.Length ? words[i] : "";
            if ((hasValue && value.Length == 0) || option.Take(options, value) is not { } taken)
            {
                var given = i < words.Length ? $", not '{value}'" : "";
                mistake = $"{word} needs a value like '{option.Value}'{given}. The options are:";
                return null;
            }

            options = taken;
        }

        return options;
    }

    private static ProgramOptions? TakeSize(ProgramOptions options, string value)
        => value.Split('x') is [var width, var height] && IsCount(width, out var x) && IsCount(height, out var y) && Math.Max(x, y) <= LargestSize
            ? options with { Size = (x, y) }
            : null;

    private static ProgramOptions? TakeSeed(ProgramOptions options, string value)
        => ulong.TryParse(value, NumberStyles.None, CultureInfo.InvariantCulture, out var seed) ? options with { Seed = seed } : null;

    private static ProgramOptions? TakeStep(ProgramOptions options, string value)
        => double.TryParse(value, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var steps) && steps > 0
            ? options with { StepsPerSecond = steps }
            : null;

    private static ProgramOptions? TakeShot(ProgramOptions options, string value)
        => value.Split('=', 2) is [var frame, { Length: > 0 } file] && IsCount(frame, out var number)
            ? options with { Shots = [.. options.Shots, new Shot(number, file)] }
            : null;

    private static ProgramOptions? TakeFrames(ProgramOptions options, string value)
        => IsCount(value, out var frames) ? options with { Frames = frames } : null;

    private static ProgramOptions? TakeTeam(ProgramOptions options, string value)
        => IsCount(value, out var team) ? options with { Team = team } : null;

    private static ProgramOptions? TakeWeapons(ProgramOptions options, string value)
    {
        var weapons = new List<int>();
        foreach (var word in value.Split(','))
        {
            if (!IsCount(word, out var weapon))
                return null;
            weapons.Add(weapon);
        }

        return options with { Weapons = [.. weapons] };
    }

    private static bool IsCount(string text, out int count)
        => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out count) && count > 0;
}

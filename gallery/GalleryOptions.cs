namespace Pavik.Gallery;

/// <summary>The options and names that the user has given on the command line.</summary>
/// <param name="ExhibitNames">The names of exhibits or folders. If there are none, the gallery shows everything.</param>
internal sealed record GalleryOptions(string OutputFolder, IReadOnlyList<string> ExhibitNames)
{
    private const string OutputFolderOption = "--out";
    private static readonly string[] BattleFolders = ["missions", "battles"];

    public const string Help = """
        dotnet run -c Release --project gallery [--out DIR] [names…]

        Takes pictures of windows, templates and drawings, in each language: of the named ones, of those in a named folder, or of all.
        The kit that windows are put together from is on the sheet 'kit', with its measures.
        'console' shows each window of the developers' console.
        What battles are made of is in 'ships', 'weapons', 'enemies', 'flights', 'actions' and 'bosses'.
        The number of a battle, such as 1101, shows how the bot flies it, second by second, and mixes its sounds.
        The numbers of a mission's tracks, such as 1001-1201, show these tracks side by side.
        'month' shows the first thirty days of a player, each on a sheet of its own; 'Month12' shows only one of them.
        'missions' shows the tracks of all missions, 'missions/1' those of a chapter.
        Battles keep every core busy. What was measured in them is printed at the end.
        """;

    /// <summary>Whether the user has asked for battles. These take long, so several processes share the work.</summary>
    public bool IncludesBattles
        => ExhibitNames.Any(static name => char.IsDigit(name[0]) || BattleFolders.Any(folder => name.StartsWith(folder, StringComparison.OrdinalIgnoreCase)));

    /// <summary>Reads the command line. Returns null if it contains an unknown option.</summary>
    public static GalleryOptions? Parse(IReadOnlyList<string> args)
    {
        var folder = Path.Combine(AppContext.BaseDirectory, "pictures");
        var names = new List<string>();
        for (var i = 0; i < args.Count; i++)
        {
            if (args[i] == OutputFolderOption && i + 1 < args.Count)
                folder = Path.GetFullPath(args[++i]);
            else if (args[i].StartsWith('-'))
                return null;
            else
                names.Add(args[i]);
        }

        return new GalleryOptions(folder, names);
    }
}

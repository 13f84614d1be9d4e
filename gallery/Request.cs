namespace Pavik.Gallery;

/// <summary>The options and names that the user has given on the command line.</summary>
/// <param name="Names">The names of exhibits or folders. If there are none, the gallery shows everything.</param>
internal sealed record Request(string Folder, IReadOnlyList<string> Names)
{
    private const string FolderOption = "--out";
    private static readonly string[] BattleFolders = ["missions", "battles"];

    public const string Help = """
        dotnet run -c Release --project gallery [--out DIR] [names…]

        Takes pictures of windows, templates and drawings, in each language: of those named, or of a folder's, or of all.
        The kit that windows are put together from is on the sheet 'kit', with its measures.
        'console' shows each window of the developers' console.
        What battles are made of is in 'ships', 'weapons', 'enemies', 'flights', 'actions' and 'bosses'.
        The number of a battle, such as 1101, shows how the bot flies it, second by second, and mixes its sounds; 1001-1201 shows the tracks of a mission side by side.
        'month' lives thirty days, and has a sheet for each of them, or for one: 'Month12'.
        'missions' shows all of those, 'missions/1' those of a chapter. What was measured in battles is printed at the end. They keep every core busy.
        """;

    /// <summary>Whether the user has asked for battles. These take long, so several processes share the work.</summary>
    public bool HasBattles
        => Names.Any(static name => char.IsDigit(name[0]) || BattleFolders.Any(folder => name.StartsWith(folder, StringComparison.OrdinalIgnoreCase)));

    /// <summary>Reads the command line. Returns null if it contains an unknown option.</summary>
    public static Request? Read(IReadOnlyList<string> args)
    {
        var folder = Path.Combine(AppContext.BaseDirectory, "pictures");
        var names = new List<string>();
        for (var i = 0; i < args.Count; i++)
        {
            if (args[i] == FolderOption && i + 1 < args.Count)
                folder = Path.GetFullPath(args[++i]);
            else if (args[i].StartsWith('-'))
                return null;
            else
                names.Add(args[i]);
        }

        return new Request(folder, names);
    }
}

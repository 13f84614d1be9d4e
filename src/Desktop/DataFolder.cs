namespace Pavik.Desktop;

/// <summary>The folder for saved data. It serves one game at a time: two would write over each other's progress.</summary>
internal sealed class DataFolder : IDisposable
{
    private const string ClaimName = "InUse.lock";

    // A game whose window has just been closed still saves.
    private static readonly TimeSpan TimeToEnd = TimeSpan.FromSeconds(4);

    private readonly FileClaim claim;

    /// <exception cref="StartFailure">Another game runs with that folder.</exception>
    private DataFolder(string folder)
    {
        Location = Create(folder).FullName;
        claim = FileClaim.Take(Path.Combine(Location, ClaimName), TimeToEnd)
            ?? throw new StartFailure($"The game is already running with the saved data in '{Location}'. Go on there, or start a second one with a folder of its own: --data DIR");
    }

    public string Location { get; }

    /// <summary>Serves this run alone: whoever the player is stands in the folder that cannot be used.</summary>
    public bool IsSpare { get; private init; }

    /// <summary>Falls back to a copy for this run alone, so that a full or locked disk does not keep anybody from playing.</summary>
    public static DataFolder Open(string folder)
    {
        try
        {
            return new DataFolder(folder);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            var other = new DataFolder(Directory.CreateTempSubdirectory("pavik").FullName) { IsSpare = true };
            Log.Error($"The data folder cannot be used, this run saves to a copy in '{other.Location}' and stays offline: {failure.Message}");
            other.CopyFrom(folder);
            return other;
        }
    }

    public void Dispose() => claim.Dispose();

    /// <summary>Whoever can read the device's id in a new folder can log in as its player; on Windows the user's folders are private already.</summary>
    private static DirectoryInfo Create(string folder) => OperatingSystem.IsWindows()
        ? Directory.CreateDirectory(folder)
        : Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);

    private static IEnumerable<string> FilesIn(string folder, bool isWholeTree) => !Directory.Exists(folder) ? [] : Directory.EnumerateFiles(
        folder, "*", new EnumerationOptions { IgnoreInaccessible = true, RecurseSubdirectories = isWholeTree, AttributesToSkip = FileAttributes.None });

    // Other folders are not the game's.
    private void CopyFrom(string folder)
    {
        string[] files = [.. FilesIn(folder, isWholeTree: false), .. FilesIn(Path.Combine(folder, SavedFiles.OwnFolder), isWholeTree: true)];
        foreach (var file in files.Where(static file => Path.GetFileName(file) != ClaimName))
        {
            var copy = Path.Combine(Location, Path.GetRelativePath(folder, file));
            try
            {
                // Unlike the file itself, this one can be written.
                WholeFile.Write(copy, File.ReadAllBytes(file));
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                Log.Error($"'{file}' is not in that copy: {failure.Message}");
            }
        }
    }
}

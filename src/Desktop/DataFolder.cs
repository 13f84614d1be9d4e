namespace Pavik.Desktop;

/// <summary>The folder for saved data. Only one game at a time can use it, because two games would overwrite each other's progress.</summary>
internal sealed class DataFolder : IDisposable
{
    private const string LockFileName = "InUse.lock";

    // How long to wait for a game whose window was just closed: it may still be saving.
    private static readonly TimeSpan LockTimeout = TimeSpan.FromSeconds(4);

    private readonly FileLock folderLock;

    /// <exception cref="StartupException">Another game runs with that folder.</exception>
    private DataFolder(string folder)
    {
        Location = CreatePrivateFolder(folder).FullName;
        folderLock = FileLock.TryAcquire(Path.Combine(Location, LockFileName), LockTimeout)
            ?? throw new StartupException($"The game is already running with the saved data in '{Location}'. "
                + "Go on there, or start a second one with a folder of its own: --data DIR");
    }

    public string Location { get; }

    /// <summary>
    /// Whether this folder is a temporary copy, because the real one cannot be used. The game then stays offline:
    /// the copy may lack the device's id, without which the game would log in as another player.
    /// </summary>
    public bool IsTemporary { get; private init; }

    /// <summary>Opens the folder. If it cannot be used, for example because the disk is full, returns a temporary copy, so that the game still runs.</summary>
    public static DataFolder Open(string folder)
    {
        try
        {
            return new DataFolder(folder);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            var other = new DataFolder(Directory.CreateTempSubdirectory("pavik").FullName) { IsTemporary = true };
            Log.Error($"The game cannot use its data folder: {failure.Message} Until it ends, it saves to a copy in '{other.Location}' and stays offline.");
            other.CopyFrom(folder);
            return other;
        }
    }

    public void Dispose() => folderLock.Dispose();

    /// <summary>
    /// Creates a folder that only its owner can read, because anybody could log in as this player with the device's id in it.
    /// On Windows the user's folders are private already.
    /// </summary>
    private static DirectoryInfo CreatePrivateFolder(string folder) => OperatingSystem.IsWindows()
        ? Directory.CreateDirectory(folder)
        : Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);

    private static IEnumerable<string> EnumerateFiles(string folder, bool isWholeTree) => !Directory.Exists(folder) ? [] : Directory.EnumerateFiles(
        folder, "*", new EnumerationOptions { IgnoreInaccessible = true, RecurseSubdirectories = isWholeTree, AttributesToSkip = FileAttributes.None });

    // Copies the files in the folder and in the game's own subfolder; other subfolders do not belong to the game.
    private void CopyFrom(string folder)
    {
        string[] files = [.. EnumerateFiles(folder, isWholeTree: false), .. EnumerateFiles(Path.Combine(folder, SavedFiles.GameFolderName), isWholeTree: true)];
        foreach (var file in files.Where(static file => Path.GetFileName(file) != LockFileName))
        {
            var copy = Path.Combine(Location, Path.GetRelativePath(folder, file));
            try
            {
                // Writes a new file, because File.Copy would make the copy of a read-only file read-only as well.
                AtomicFile.Write(copy, File.ReadAllBytes(file));
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                Log.Error($"The game could not copy '{file}' to '{Location}', so it runs without this file: {failure.Message}");
            }
        }
    }
}

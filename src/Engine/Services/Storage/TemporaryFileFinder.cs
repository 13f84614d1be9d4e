namespace Pavik.Engine;

/// <summary>
/// Finds the game's own drafts, which are half-written files, in the folder for saved data.
/// The player can choose any folder for this, so its other files must not be touched.
/// </summary>
internal static class TemporaryFileFinder
{
    private static readonly EnumerationOptions RecursiveWithoutLinks = new() { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.ReparsePoint };

    /// <summary>Whether the path is that of a draft, in the folder itself or in the game's subfolder, and does not lead through a symbolic link.</summary>
    public static bool IsTemporaryPath(string folder, string path)
    {
        if (AtomicFile.GetTargetPath(path) is null)
            return false;
        var gameFolder = Path.Combine(folder, SavedFiles.GameFolderName) + Path.DirectorySeparatorChar;
        for (var place = Path.GetDirectoryName(path); place != folder; place = Path.GetDirectoryName(place))
            if (!(place + Path.DirectorySeparatorChar).StartsWith(gameFolder, StringComparison.Ordinal) || new DirectoryInfo(place!).LinkTarget is not null)
                return false;
        return true;
    }

    public static IEnumerable<string> FindTemporaryFiles(string folder)
    {
        var gameFolder = new DirectoryInfo(Path.Combine(folder, SavedFiles.GameFolderName));
        var files = Directory.EnumerateFiles(folder, "*" + AtomicFile.TemporaryFileExtension);
        if (gameFolder is { Exists: true, LinkTarget: null })
            files = files.Concat(Directory.EnumerateFiles(gameFolder.FullName, "*" + AtomicFile.TemporaryFileExtension, RecursiveWithoutLinks));
        return files.Where(static file => AtomicFile.GetTargetPath(file) is not null);
    }
}

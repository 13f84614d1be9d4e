namespace Pavik.Engine;

/// <summary>Finds the game's own drafts, which are half-written files, in the folder for saved data. The player can choose any folder for this, so its other files must not be touched.</summary>
internal static class OwnDrafts
{
    private static readonly EnumerationOptions BelowWithoutLinks = new() { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.ReparsePoint };

    /// <summary>Whether the path is that of a draft, either directly in the folder or in the game's own subfolder, and does not lead through a symbolic link.</summary>
    public static bool Contains(string folder, string path)
    {
        if (WholeFile.FileOf(path) is null)
            return false;
        var own = Path.Combine(folder, SavedFiles.OwnFolder) + Path.DirectorySeparatorChar;
        for (var place = Path.GetDirectoryName(path); place != folder; place = Path.GetDirectoryName(place))
            if (!(place + Path.DirectorySeparatorChar).StartsWith(own, StringComparison.Ordinal) || new DirectoryInfo(place!).LinkTarget is not null)
                return false;
        return true;
    }

    public static IEnumerable<string> Find(string folder)
    {
        var own = new DirectoryInfo(Path.Combine(folder, SavedFiles.OwnFolder));
        var files = Directory.EnumerateFiles(folder, "*" + WholeFile.DraftEnding);
        if (own is { Exists: true, LinkTarget: null })
            files = files.Concat(Directory.EnumerateFiles(own.FullName, "*" + WholeFile.DraftEnding, BelowWithoutLinks));
        return files.Where(static file => WholeFile.FileOf(file) is not null);
    }
}

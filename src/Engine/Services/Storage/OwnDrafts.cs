namespace Pavik.Engine;

/// <summary>Tells the game's drafts from all else that lies in the folder for saved data, which may be any folder of the player's.</summary>
internal static class OwnDrafts
{
    private static readonly EnumerationOptions BelowWithoutLinks = new() { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.ReparsePoint };

    /// <summary>Whether the path is that of a draft in the folder itself or within the game's own, and leads through no link.</summary>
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

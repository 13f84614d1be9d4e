namespace Pavik.Engine;

/// <summary>Finds, reads and writes files by their names. Only files in the content folder and in the folder for saved data can be reached.</summary>
public static class DataFiles
{
    private const string FileScheme = "file://";

    private static RuntimeOptions Options => Runtime.Current.Options;

    /// <summary>Finds a file in the two folders by its name, path or "file://" address, whatever the case; null when it is not there.</summary>
    public static string? FindPath(string name)
    {
        foreach (var folder in (ReadOnlySpan<string>)[Options.DataFolder, Options.ContentFolder])
            if (ResolvePath(folder, name) is { } path && (File.Exists(path) ? path : FindIgnoringCase(folder, path)) is { } found)
                return found;
        return null;
    }

    /// <summary>Reads a file; null if it is not there, or if it stays unreadable, which is logged.</summary>
    public static byte[]? Read(string name) => FindPath(name) is { } path ? Runtime.Current.SavedFiles.Read(path) : null;

    /// <summary>Replaces the file atomically, so that a crash leaves either the old or the new one; false when it could not be written.</summary>
    /// <param name="name">The file's name in the folder for saved data; a run without such a folder writes nothing.</param>
    public static bool Write(string name, ReadOnlySpan<byte> content)
    {
        if (Options.DataFolder.Length == 0)
            return false;
        if (ResolvePath(Options.DataFolder, name) is not { } path)
        {
            Log.Error($"The game did not write '{name}', because it lies outside the folder for saved data.");
            return false;
        }

        try
        {
            return Runtime.Current.SavedFiles.Write(path, content.ToArray());
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The game could not write '{path}', which keeps its old content: {failure.Message}");
            return false;
        }
    }

    /// <summary>Renames a damaged file of the saved data and logs this, so that the next save does not destroy what can still be rescued.</summary>
    public static void Quarantine(string name, string damage)
    {
        if (ResolvePath(Options.DataFolder, name) is not { } path)
            return;
        var outcome = Runtime.Current.SavedFiles.QuarantineAndDescribe(path);
        Log.Error($"'{path}' is damaged: {damage} {outcome}");
    }

    private static string? FindIgnoringCase(string folder, string path)
    {
        var found = Path.GetFullPath(folder);
        foreach (var part in Path.GetRelativePath(found, path).Split(Path.DirectorySeparatorChar))
        {
            var entries = Directory.Exists(found) ? Directory.EnumerateFileSystemEntries(found) : [];
            if (entries.FirstOrDefault(entry => Path.GetFileName(entry).Equals(part, StringComparison.OrdinalIgnoreCase)) is not { } next)
                return null;
            found = next;
        }

        return File.Exists(found) ? found : null;
    }

    private static string? ResolvePath(string folder, string name)
    {
        if (folder.Length == 0 || name.Length == 0 || name.Contains('\0'))
            return null;
        if (name.StartsWith(FileScheme, StringComparison.OrdinalIgnoreCase))
        {
            // Addresses often have a slash too many, which would turn the first folder into the name of a server.
            var path = Uri.UnescapeDataString(name[FileScheme.Length..]).TrimStart('/');
            name = OperatingSystem.IsWindows() ? path : '/' + path;
        }

        // Ends with a separator, so that the folder "Data2" does not count as a part of "Data".
        // If the folder already ends with one, as a drive does, GetFullPath leaves only one.
        var root = Path.GetFullPath(folder + Path.DirectorySeparatorChar);
        var full = Path.GetFullPath(name, root);
        return full.StartsWith(root, StringComparison.Ordinal) ? full : null;
    }
}

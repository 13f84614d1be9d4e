namespace Pavik.Engine;

/// <summary>The only files that names from outside can reach: those of the content folder, and of the folder for saved data.</summary>
public static class DataFiles
{
    private const string FileScheme = "file://";

    private static RuntimeOptions Folders => Runtime.Current.Options;

    /// <summary>The full path of a file to read, given by a path, a "file://" address or a name in one of the two folders, whatever its case; none when it is not there.</summary>
    public static string? Find(string name)
    {
        foreach (var folder in (ReadOnlySpan<string>)[Folders.DataFolder, Folders.ContentFolder])
            if (PathIn(folder, name) is { } path && (File.Exists(path) ? path : FindIgnoringCase(folder, path)) is { } found)
                return found;
        return null;
    }

    /// <summary>None for a file that is not there, or that stays unreadable, which is logged.</summary>
    public static byte[]? Read(string name) => Find(name) is { } path ? Runtime.Current.SavedFiles.Read(path) : null;

    /// <summary>Replaces the file as a whole, so that a crash leaves either the old or the new one; false when it could not be written.</summary>
    /// <param name="name">In the folder for saved data; a run without one writes nothing.</param>
    public static bool Write(string name, ReadOnlySpan<byte> content)
    {
        if (Folders.DataFolder.Length == 0)
            return false;
        if (PathIn(Folders.DataFolder, name) is not { } path)
        {
            Log.Error($"'{name}' lies outside the folder for saved data; it is not written.");
            return false;
        }

        try
        {
            return Runtime.Current.SavedFiles.Write(path, content.ToArray());
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error($"'{path}' could not be written: {failure.Message} What it held before stays.");
            return false;
        }
    }

    /// <summary>Takes a damaged file of the saved data out of the way and says so, so that the next one does not destroy what can still be saved.</summary>
    public static void SetAside(string name, string damage)
    {
        if (PathIn(Folders.DataFolder, name) is { } path)
            Log.Error($"'{path}' is damaged: {damage} {Runtime.Current.SavedFiles.SetAside(path)}");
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

    private static string? PathIn(string folder, string name)
    {
        if (folder.Length == 0 || name.Length == 0 || name.Contains('\0'))
            return null;
        if (name.StartsWith(FileScheme, StringComparison.OrdinalIgnoreCase))
        {
            // Addresses are often put together with a slash too many, which would make a server's name of the first folder.
            var path = Uri.UnescapeDataString(name[FileScheme.Length..]).TrimStart('/');
            name = OperatingSystem.IsWindows() ? path : '/' + path;
        }

        // A whole drive ends with a separator already, and the full path keeps only one.
        var root = Path.GetFullPath(folder + Path.DirectorySeparatorChar);
        var full = Path.GetFullPath(name, root);
        return full.StartsWith(root, StringComparison.Ordinal) ? full : null;
    }
}

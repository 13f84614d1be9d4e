using System.Text;

namespace Proj_pavik;

/// <summary>Works with local files and folders. A failure to read, write or delete is logged and returns nothing; a failure to copy or list throws.</summary>
public static class Utils_File
{
    private const string AnyExtension = "*";
    private const string MetaExtension = ".meta";

    public static bool CheckDirectoryExists(string path) => Directory.Exists(path);

    public static bool CheckFileExists(string path) => File.Exists(path);

    /// <summary>Copies the folder with everything below it; existing files are overwritten.</summary>
    public static void CopyDir(string source, string target)
    {
        Directory.CreateDirectory(target);
        foreach (var file in Directory.GetFiles(source))
            File.Copy(file, Path.Combine(target, Path.GetFileName(file)), overwrite: true);
        foreach (var folder in Directory.GetDirectories(source))
            CopyDir(folder, Path.Combine(target, Path.GetFileName(folder)));
    }

    /// <summary>Copies a file; returns false if it doesn't exist.</summary>
    public static bool CloneFile(string sourceFolder, string sourceName, string targetFolder, string targetName)
    {
        var source = Path.Combine(sourceFolder, sourceName);
        if (!File.Exists(source))
            return false;
        File.Copy(source, Path.Combine(targetFolder, targetName), overwrite: true);
        return true;
    }

    /// <param name="hasLineEnds">Whether a line break follows each line.</param>
    public static void WriteFile(string folder, string name, IEnumerable<string> lines, bool hasLineEnds) => TryOrLog(() =>
    {
        Directory.CreateDirectory(folder);
        var path = Path.Combine(folder, name);
        if (hasLineEnds)
            File.WriteAllLines(path, lines);
        else
            File.WriteAllText(path, string.Concat(lines));
    });

    /// <summary>Writes a file. If there are no lines, an existing file stays as it is.</summary>
    public static void CreateFile(string folder, string name, IReadOnlyCollection<string> lines) => TryOrLog(() =>
    {
        Directory.CreateDirectory(folder);
        if (lines.Count > 0)
            File.WriteAllLines(Path.Combine(folder, name), lines);
    });

    public static void WriteBytesToFile(byte[] bytes, string folder, string name) => TryOrLog(() => File.WriteAllBytes(Path.Combine(folder, name), bytes));

    public static byte[]? ReadBytesFromFile(string folder, string name) => TryOrLog(() => File.ReadAllBytes(Path.Combine(folder, name)));

    public static string[]? ReadFileAllLines(string folder, string name) => TryOrLog(() => File.ReadAllLines(Path.Combine(folder, name)));

    /// <summary>Reads only the first line of the file.</summary>
    public static string? ReadFileLines(string folder, string name) => TryOrLog(() => File.ReadLines(Path.Combine(folder, name)).FirstOrDefault());

    /// <summary>Reads a file from the game's data, without its empty lines.</summary>
    public static string[] ReadStreamingAssetAllLinesDecrypeWhitByte(string name)
        => TryOrLog(() => File.ReadAllText(Path.Combine(GlobalConst.DataTablePath.Replace('\\', Path.DirectorySeparatorChar), name), Encoding.UTF8)
            .Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries)) ?? [];

    /// <summary>Always returns no lines, because the game has no separate files outside its packed data.</summary>
    public static string[] ReadStreamingAssetAllLines(string path) => [];

    /// <summary>Reads a file like <see cref="ReadStreamingAssetAllLines"/>; returns null if it doesn't exist.</summary>
    public static string[]? TryReadExtraFile(string folder, string name)
    {
        var path = Path.Combine(folder, name);
        return File.Exists(path) ? ReadStreamingAssetAllLines(path) : null;
    }

    /// <summary>Deletes the files directly in the folder that have this extension, in upper or lower case; "*" deletes all.</summary>
    public static void DeleteAllFile(string folder, string extension)
    {
        Log.Info(folder);
        TryOrLog(() =>
        {
            if (!Directory.Exists(folder))
                return;
            foreach (var file in Directory.GetFiles(folder))
                if (extension == AnyExtension || Path.GetExtension(file).Equals(extension, StringComparison.OrdinalIgnoreCase))
                    File.Delete(file);
        });
    }

    public static void DeleteFolder(string folder) => TryOrLog(() =>
    {
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
    });

    public static void DeleteFile(string folder, string name) => TryOrLog(() =>
    {
        var path = Path.Combine(folder, name);
        if (Path.Exists(path))
            File.Delete(path);
    });

    /// <summary>Returns all files in the folder and its subfolders; files directly in a folder come before those of its subfolders.</summary>
    /// <param name="excluded">Files whose path contains this text are left out.</param>
    public static List<FileInfo> GetDirectoryAllFileInfo(string folder, string excluded)
    {
        var found = new List<FileInfo>();
        if (Directory.Exists(folder))
            Collect(new DirectoryInfo(folder));
        return found;

        void Collect(DirectoryInfo current)
        {
            found.AddRange(current.GetFiles().Where(file => excluded.Length == 0 || !file.FullName.Contains(excluded)));
            foreach (var inner in current.GetDirectories())
                Collect(inner);
        }
    }

    /// <summary>Returns the files that match any of the patterns, without duplicates. Without patterns, returns the files directly in the folder.</summary>
    public static List<FileInfo> GetDirectoryAllFileInfo(string folder, List<string>? patterns, SearchOption depth)
    {
        var root = new DirectoryInfo(folder);
        return patterns is null or []
            ? [.. root.GetFiles()]
            : [.. patterns.SelectMany(pattern => root.GetFiles(pattern, depth)).DistinctBy(static file => file.FullName)];
    }

    /// <summary>Returns each file in the folder and its subfolders as "folder/name": the folder directly around it, and its name without extension.</summary>
    public static List<string> GetAllFileRelativepaths(string folder)
        => [.. GetDirectoryAllFileInfo(folder, MetaExtension)
            .Select(static file => $"{file.Directory!.Name}/{Path.GetFileNameWithoutExtension(file.Name)}")];

    /// <summary>Returns the folders directly in the folder.</summary>
    public static DirectoryInfo[]? GetAllDirectoryInfo(string folder) => Directory.Exists(folder) ? new DirectoryInfo(folder).GetDirectories() : null;

    private static void TryOrLog(Action work) => TryOrLog(() =>
    {
        work();
        return true;
    });

    private static T? TryOrLog<T>(Func<T> work)
    {
        try
        {
            return work();
        }
        catch (Exception failure)
        {
            Log.Warning(failure.ToString());
            return default;
        }
    }
}

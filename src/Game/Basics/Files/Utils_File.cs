using System.Text;

namespace Proj_pavik;

/// <summary>Local files and folders. What reads, writes or deletes logs a failure and answers with nothing; copies and lists let it reach the caller.</summary>
public static class Utils_File
{
    private const string EveryEnding = "*";
    private const string DescriptionEnding = ".meta";

    public static bool CheckDirectoryExists(string path) => Directory.Exists(path);

    public static bool CheckFileExists(string path) => File.Exists(path);

    /// <summary>With everything below, over what is there.</summary>
    public static void CopyDir(string source, string target)
    {
        Directory.CreateDirectory(target);
        foreach (var file in Directory.GetFiles(source))
            File.Copy(file, Path.Combine(target, Path.GetFileName(file)), overwrite: true);
        foreach (var folder in Directory.GetDirectories(source))
            CopyDir(folder, Path.Combine(target, Path.GetFileName(folder)));
    }

    /// <summary>False when there is no such file.</summary>
    public static bool CloneFile(string sourceFolder, string sourceName, string targetFolder, string targetName)
    {
        var source = Path.Combine(sourceFolder, sourceName);
        if (!File.Exists(source))
            return false;
        File.Copy(source, Path.Combine(targetFolder, targetName), overwrite: true);
        return true;
    }

    /// <param name="hasLineEnds">Or one text after another.</param>
    public static void WriteFile(string folder, string name, IEnumerable<string> lines, bool hasLineEnds) => Try(() =>
    {
        Directory.CreateDirectory(folder);
        var path = Path.Combine(folder, name);
        if (hasLineEnds)
            File.WriteAllLines(path, lines);
        else
            File.WriteAllText(path, string.Concat(lines));
    });

    /// <summary>Without lines a file that is there stays as it is.</summary>
    public static void CreateFile(string folder, string name, IReadOnlyCollection<string> lines) => Try(() =>
    {
        Directory.CreateDirectory(folder);
        if (lines.Count > 0)
            File.WriteAllLines(Path.Combine(folder, name), lines);
    });

    public static void WriteBytesToFile(byte[] bytes, string folder, string name) => Try(() => File.WriteAllBytes(Path.Combine(folder, name), bytes));

    public static byte[]? ReadBytesFromFile(string folder, string name) => Try(() => File.ReadAllBytes(Path.Combine(folder, name)));

    public static string[]? ReadFileAllLines(string folder, string name) => Try(() => File.ReadAllLines(Path.Combine(folder, name)));

    /// <summary>The first line alone.</summary>
    public static string? ReadFileLines(string folder, string name) => Try(() => File.ReadLines(Path.Combine(folder, name)).FirstOrDefault());

    /// <summary>The lines with text in them of a file among the game's data.</summary>
    public static string[] ReadStreamingAssetAllLinesDecrypeWhitByte(string name)
        => Try(() => File.ReadAllText(Path.Combine(GlobalConst.DataTablePath.Replace('\\', Path.DirectorySeparatorChar), name), Encoding.UTF8)
            .Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries)) ?? [];

    /// <summary>The game has no loose files beside its data, so there is never a line.</summary>
    public static string[] ReadStreamingAssetAllLines(string path) => [];

    /// <summary>Nothing when there is no such file.</summary>
    public static string[]? TryReadExtraFile(string folder, string name)
    {
        var path = Path.Combine(folder, name);
        return File.Exists(path) ? ReadStreamingAssetAllLines(path) : null;
    }

    /// <summary>The files directly in the folder with that ending, in capitals or not; "*" takes all.</summary>
    public static void DeleteAllFile(string folder, string ending)
    {
        Log.Info(folder);
        Try(() =>
        {
            if (!Directory.Exists(folder))
                return;
            foreach (var file in Directory.GetFiles(folder))
                if (ending == EveryEnding || Path.GetExtension(file).Equals(ending, StringComparison.OrdinalIgnoreCase))
                    File.Delete(file);
        });
    }

    public static void DeleteFolder(string folder) => Try(() =>
    {
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
    });

    public static void DeleteFile(string folder, string name) => Try(() =>
    {
        var path = Path.Combine(folder, name);
        if (Path.Exists(path))
            File.Delete(path);
    });

    /// <summary>All files below the folder, its own before those of its folders.</summary>
    /// <param name="excluded">Leaves out paths with this text in them.</param>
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

    /// <summary>The files that match any of the patterns, each once; without patterns those directly in the folder.</summary>
    public static List<FileInfo> GetDirectoryAllFileInfo(string folder, List<string>? patterns, SearchOption depth)
    {
        var root = new DirectoryInfo(folder);
        return patterns is null or []
            ? [.. root.GetFiles()]
            : [.. patterns.SelectMany(pattern => root.GetFiles(pattern, depth)).DistinctBy(static file => file.FullName)];
    }

    /// <summary>Every file below the folder as "its folder/its name without ending".</summary>
    public static List<string> GetAllFileRelativepaths(string folder)
        => [.. GetDirectoryAllFileInfo(folder, DescriptionEnding).Select(static file => $"{file.Directory!.Name}/{Path.GetFileNameWithoutExtension(file.Name)}")];

    /// <summary>The folders directly in the folder.</summary>
    public static DirectoryInfo[]? GetAllDirectoryInfo(string folder) => Directory.Exists(folder) ? new DirectoryInfo(folder).GetDirectories() : null;

    private static void Try(Action work) => Try(() =>
    {
        work();
        return true;
    });

    private static T? Try<T>(Func<T> work)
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

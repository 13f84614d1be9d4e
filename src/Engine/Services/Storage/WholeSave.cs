using System.Runtime.ExceptionServices;
using System.Text;

namespace Pavik.Engine;

/// <summary>Replaces several files in one step: whenever the program ends, the next one finds all of them old or all of them new.</summary>
/// <remarks>A list names the drafts once all are complete. From then on the save counts, and whoever finds the list finishes it.</remarks>
internal static class WholeSave
{
    private const string ListEnding = ".save";

    /// <summary>Failures reach the caller and leave all files as they were.</summary>
    /// <param name="folder">Where the list lies; without one, each file is a save of its own.</param>
    public static void Write(string folder, IReadOnlyDictionary<string, byte[]> files)
    {
        Finish(folder);
        if (files.Count == 1 || folder.Length == 0)
        {
            foreach (var (path, content) in files)
                WholeFile.Write(path, content);
            return;
        }

        var list = Path.Combine(folder, WholeFile.ProgramName + ListEnding);
        WriteDrafts([.. files, new(list, ListOf(folder, files.Keys))]);
        WholeFile.PutInPlace(WholeFile.DraftOf(list));
        try
        {
            Finish(folder);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A save is complete, but not yet in place: {failure.Message} The next save or start finishes it.");
        }
    }

    /// <summary>Puts in place what complete saves have left to do. Failures reach the caller, and the next call goes on from there.</summary>
    public static void Finish(string folder)
    {
        if (!Directory.Exists(folder))
            return;
        foreach (var list in Directory.GetFiles(folder, "*" + ListEnding))
        {
            foreach (var name in File.ReadAllLines(list))
                if (Path.Combine(folder, name) is var draft && File.Exists(draft))
                    WholeFile.PutInPlace(draft);
            File.Delete(list);
        }
    }

    /// <summary>Removes what incomplete saves have left.</summary>
    public static void DropDrafts(string folder)
    {
        if (!Directory.Exists(folder))
            return;
        foreach (var draft in Directory.EnumerateFiles(folder, "*" + WholeFile.DraftEnding, new EnumerationOptions { RecurseSubdirectories = true }))
            File.Delete(draft);
    }

    private static void WriteDrafts(KeyValuePair<string, byte[]>[] files)
    {
        foreach (var (path, _) in files)
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        try
        {
            // Each waits for the disk, which takes them all at once: together they are as fast as one.
            Parallel.ForEach(files, static file => WholeFile.WriteDraft(file.Key, file.Value));
        }
        catch (AggregateException failures)
        {
            foreach (var (path, _) in files)
                File.Delete(WholeFile.DraftOf(path));
            ExceptionDispatchInfo.Throw(failures.InnerExceptions[0]);
        }
    }

    private static byte[] ListOf(string folder, IEnumerable<string> paths)
        => Encoding.UTF8.GetBytes(string.Join('\n', paths.Select(path => Path.GetRelativePath(folder, WholeFile.DraftOf(path)))));
}

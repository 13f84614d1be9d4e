using System.Runtime.ExceptionServices;
using System.Text;
using System.Text.RegularExpressions;

namespace Pavik.Engine;

/// <summary>Replaces several files atomically: whenever the program ends, the next one finds all of them old or all of them new.</summary>
/// <remarks>
/// Once all drafts are complete, a list with their names is written. From then on the save counts, and any program that finds the list finishes the save.
/// The list stays as long as a file cannot be replaced. The list of the next save takes its place, and also names the files that still wait.
/// </remarks>
internal static partial class AtomicSave
{
    private const string TemporaryFileListExtension = ".save";

    /// <summary>Writes all files atomically. If this fails, the caller gets the exception, and all files stay as they were.</summary>
    /// <param name="folder">Where the list lies. Only files directly in it or below its <see cref="SavedFiles.GameFolderName"/> are replaced together.</param>
    public static void Write(string folder, IReadOnlyDictionary<string, byte[]> files)
    {
        var listed = FinishListedSaves(folder);
        var drafts = new Dictionary<string, byte[]>();
        foreach (var (name, content) in files)
        {
            var path = Path.GetFullPath(name);
            if (listed.Exists(file => file.Path == path) || (files.Count > 1 && TemporaryFileFinder.IsTemporaryPath(folder, AtomicFile.GetTemporaryPath(path))))
                drafts[GetFreeTemporaryPath(path, listed)] = content;
            else
                AtomicFile.Write(path, content);
        }

        if (drafts.Count == 0)
            return;
        var list = listed is [var first, ..] ? first.ListPath : Path.Combine(folder, AtomicFile.ProgramInstanceId + TemporaryFileListExtension);
        var written = drafts.Keys.Select(AtomicFile.GetTargetPath).ToHashSet();
        var waiting = listed.Where(file => file.Failure is not null && !written.Contains(file.Path)).Select(static file => file.TemporaryPath);
        var names = string.Join('\n', waiting.Concat(drafts.Keys).Select(draft => Path.GetRelativePath(folder, draft)));
        drafts.Add(AtomicFile.GetTemporaryPath(list), Encoding.UTF8.GetBytes(names));
        WriteTemporaryFiles(drafts);
        AtomicFile.CommitTemporaryFile(AtomicFile.GetTemporaryPath(list));
        if (RunAndGetFailure(() => WarnOfPendingFiles(FinishListedSaves(folder))) is { } failure)
            Log.Warning($"The game has written a save, but cannot replace the old files yet: {failure} The next save or start tries again.");
    }

    /// <summary>Puts the files of complete saves in place, before one of them is read.</summary>
    /// <exception cref="IOException">This file is one of those that could not be put in place yet.</exception>
    public static void FinishSavesBeforeReading(string folder, string path)
    {
        path = Path.GetFullPath(path);
        if (FinishListedSaves(folder).Find(file => file.Path == path)?.Failure is { } failure)
            throw new IOException($"The last save could not replace the old file yet: {failure}");
    }

    /// <summary>Finishes complete saves and removes what incomplete ones have left.</summary>
    public static void FinishOrDiscardSaves(string folder)
    {
        if (!Directory.Exists(folder))
            return;
        var listed = FinishListedSaves(folder);
        WarnOfPendingFiles(listed);
        foreach (var draft in TemporaryFileFinder.FindTemporaryFiles(folder))
            if (!listed.Exists(file => file.TemporaryPath == draft))
                RunAndGetFailure(() => File.Delete(draft));
    }

    /// <returns>The files of a list that has to stay.</returns>
    private static List<ListedFile> FinishListedSaves(string folder)
    {
        var listed = new List<ListedFile>();
        if (!Directory.Exists(folder))
            return listed;
        foreach (var list in Directory.GetFiles(folder, "*" + TemporaryFileListExtension))
        {
            var files = Array.ConvertAll(ReadTemporaryPaths(folder, list), draft =>
            {
                var failure = RunAndGetFailure(() => CommitTemporaryFileIfExists(draft));
                return new ListedFile(list, draft, AtomicFile.GetTargetPath(draft)!, failure);
            });
            if (files.Length == 0)
                continue;
            var mustStay = files.Any(static file => file.Failure is not null) || RunAndGetFailure(() => File.Delete(list)) is not null;
            if (mustStay)
                listed.AddRange(files);
        }

        return listed;
    }

    /// <summary>Reads which drafts a list names. The answer is empty if it names anything else, because then it is no list of the game.</summary>
    private static string[] ReadTemporaryPaths(string folder, string list)
    {
        if (!TemporaryFileListNameRegex().IsMatch(Path.GetFileName(list)))
            return [];
        var names = File.ReadAllLines(list);
        if (names.Any(static name => name.Contains('\0')))
            return [];
        var drafts = Array.ConvertAll(names, name => Path.GetFullPath(name, folder));
        return drafts.All(draft => TemporaryFileFinder.IsTemporaryPath(folder, draft)) ? drafts : [];
    }

    private static void CommitTemporaryFileIfExists(string draft)
    {
        if (File.Exists(draft))
            AtomicFile.CommitTemporaryFile(draft);
    }

    // If a list names the draft of this file, that draft belongs to a complete save and must not be overwritten before the next list is written.
    // The new content then goes into a draft of the draft.
    private static string GetFreeTemporaryPath(string path, List<ListedFile> listed)
    {
        var draft = AtomicFile.GetTemporaryPath(path);
        return listed.Exists(file => file.TemporaryPath == draft) ? AtomicFile.GetTemporaryPath(draft) : draft;
    }

    private static string? RunAndGetFailure(Action step)
    {
        try
        {
            step();
            return null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return failure.Message;
        }
    }

    private static void WarnOfPendingFiles(List<ListedFile> listed)
    {
        foreach (var file in listed)
            if (file.Failure is { } failure)
                Log.Warning($"The game has saved '{file.Path}', but cannot replace the old file yet: {failure} The next save or start tries again.");
    }

    private static void WriteTemporaryFiles(Dictionary<string, byte[]> drafts)
    {
        foreach (var draft in drafts.Keys)
            Directory.CreateDirectory(Path.GetDirectoryName(draft)!);
        try
        {
            // Written in parallel, because most of the time is spent waiting for the disk: all files together take hardly longer than one.
            Parallel.ForEach(drafts, static draft => AtomicFile.WriteTemporaryFile(draft.Key, draft.Value));
        }
        catch (AggregateException failures)
        {
            foreach (var draft in drafts.Keys)
                File.Delete(draft);
            ExceptionDispatchInfo.Throw(failures.InnerExceptions[0]);
        }
    }

    [GeneratedRegex(@"^[0-9a-f]{8}\" + TemporaryFileListExtension + @"\z")]
    private static partial Regex TemporaryFileListNameRegex();

    /// <param name="Failure">Why the draft is not yet in place; null if it is.</param>
    private sealed record ListedFile(string ListPath, string TemporaryPath, string Path, string? Failure);
}

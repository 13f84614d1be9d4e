using System.Runtime.ExceptionServices;
using System.Text;
using System.Text.RegularExpressions;

namespace Pavik.Engine;

/// <summary>Replaces several files in one step: whenever the program ends, the next one finds all of them old or all of them new.</summary>
/// <remarks>
/// A list names the drafts once all are complete. From then on the save counts, and whoever finds the list finishes it.
/// It stays as long as a file cannot be replaced; the list of the next save takes its place, and names what still waits.
/// </remarks>
internal static partial class WholeSave
{
    private const string ListEnding = ".save";

    /// <summary>Failures reach the caller and leave all files as they were.</summary>
    /// <param name="folder">Where the list lies; files that do not belong to the game there are saves of their own.</param>
    public static void Write(string folder, IReadOnlyDictionary<string, byte[]> files)
    {
        var listed = FinishLists(folder);
        var drafts = new Dictionary<string, byte[]>();
        foreach (var (name, content) in files)
        {
            var path = Path.GetFullPath(name);
            if (listed.Exists(file => file.Path == path) || (files.Count > 1 && OwnDrafts.Contains(folder, WholeFile.DraftOf(path))))
                drafts[FreeDraftOf(path, listed)] = content;
            else
                WholeFile.Write(path, content);
        }

        if (drafts.Count == 0)
            return;
        var list = listed is [var first, ..] ? first.List : Path.Combine(folder, WholeFile.ProgramName + ListEnding);
        var written = drafts.Keys.Select(WholeFile.FileOf).ToHashSet();
        var waiting = listed.Where(file => file.Failure is not null && !written.Contains(file.Path)).Select(static file => file.Draft);
        var names = string.Join('\n', waiting.Concat(drafts.Keys).Select(draft => Path.GetRelativePath(folder, draft)));
        drafts.Add(WholeFile.DraftOf(list), Encoding.UTF8.GetBytes(names));
        WriteDrafts(drafts);
        WholeFile.PutInPlace(WholeFile.DraftOf(list));
        if (FailureOf(() => WarnOfWaiting(FinishLists(folder))) is { } failure)
            Log.Warning($"A save is complete, but not yet in place: {failure} The next save or start finishes it.");
    }

    /// <summary>Puts in place what complete saves have left to do, before somebody reads a file.</summary>
    /// <exception cref="IOException">That very file still waits for it.</exception>
    public static void Finish(string folder, string path)
    {
        path = Path.GetFullPath(path);
        if (FinishLists(folder).Find(file => file.Path == path)?.Failure is { } failure)
            throw new IOException($"What was saved last is not yet in its place: {failure}");
    }

    /// <summary>Finishes complete saves and removes what incomplete ones have left.</summary>
    public static void CleanUp(string folder)
    {
        if (!Directory.Exists(folder))
            return;
        var listed = FinishLists(folder);
        WarnOfWaiting(listed);
        foreach (var draft in OwnDrafts.Find(folder))
            if (!listed.Exists(file => file.Draft == draft))
                FailureOf(() => File.Delete(draft));
    }

    /// <returns>The files of a list that has to stay.</returns>
    private static List<ListedFile> FinishLists(string folder)
    {
        var listed = new List<ListedFile>();
        if (!Directory.Exists(folder))
            return listed;
        foreach (var list in Directory.GetFiles(folder, "*" + ListEnding))
        {
            ListedFile[] files = [.. ReadList(folder, list).Select(draft => new ListedFile(list, draft, WholeFile.FileOf(draft)!, FailureOf(() => PutInPlace(draft))))];
            if (files.Any(static file => file.Failure is not null) || (files.Length > 0 && FailureOf(() => File.Delete(list)) is not null))
                listed.AddRange(files);
        }

        return listed;
    }

    /// <summary>The drafts that it names; none if it names anything else, because then it is no list of the game.</summary>
    private static string[] ReadList(string folder, string list)
    {
        if (!ListName().IsMatch(Path.GetFileName(list)))
            return [];
        var names = File.ReadAllLines(list);
        if (names.Any(static name => name.Contains('\0')))
            return [];
        var drafts = Array.ConvertAll(names, name => Path.GetFullPath(name, folder));
        return drafts.All(draft => OwnDrafts.Contains(folder, draft)) ? drafts : [];
    }

    private static void PutInPlace(string draft)
    {
        if (File.Exists(draft))
            WholeFile.PutInPlace(draft);
    }

    // What a list names counts, so nobody writes there before the next list does.
    private static string FreeDraftOf(string path, List<ListedFile> listed)
    {
        var draft = WholeFile.DraftOf(path);
        return listed.Exists(file => file.Draft == draft) ? WholeFile.DraftOf(draft) : draft;
    }

    private static string? FailureOf(Action step)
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

    private static void WarnOfWaiting(List<ListedFile> listed)
    {
        foreach (var file in listed)
            if (file.Failure is { } failure)
                Log.Warning($"'{file.Path}' is saved, but not yet in its place: {failure} The next save or start tries again.");
    }

    private static void WriteDrafts(Dictionary<string, byte[]> drafts)
    {
        foreach (var draft in drafts.Keys)
            Directory.CreateDirectory(Path.GetDirectoryName(draft)!);
        try
        {
            // Each waits for the disk, which takes them all at once: together they are as fast as one.
            Parallel.ForEach(drafts, static draft => WholeFile.WriteDraft(draft.Key, draft.Value));
        }
        catch (AggregateException failures)
        {
            foreach (var draft in drafts.Keys)
                File.Delete(draft);
            ExceptionDispatchInfo.Throw(failures.InnerExceptions[0]);
        }
    }

    [GeneratedRegex(@"^[0-9a-f]{8}\" + ListEnding + @"\z")]
    private static partial Regex ListName();

    /// <param name="Failure">Why the draft is not yet in place; none if it is.</param>
    private sealed record ListedFile(string List, string Draft, string Path, string? Failure);
}

using System.Text.RegularExpressions;

namespace Pavik.Engine;

/// <summary>Writes files atomically: whenever the program ends, either the old or the new file is there, and complete.</summary>
public static partial class AtomicFile
{
    /// <summary>The end of a file's name while it is being written.</summary>
    public const string TemporaryFileExtension = ".temp";

    private const string DamagedExtension = ".damaged";

    /// <summary>A part of the names of this program's drafts, because two programs that write the same file must not share its draft.</summary>
    internal static readonly string ProgramInstanceId = $"{Guid.NewGuid():N}"[..8];

    /// <summary>What the file is called while this program writes it.</summary>
    public static string GetTemporaryPath(string path) => $"{path}.{ProgramInstanceId}{TemporaryFileExtension}";

    /// <summary>Writes the file, and makes its folder if necessary. If this fails, the caller gets the exception, and the old file stays as it was.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        try
        {
            WriteTemporaryFile(GetTemporaryPath(path), content);
            CommitTemporaryFile(GetTemporaryPath(path));
        }
        catch
        {
            // Deletes the unfinished draft, because it takes up room, and the disk may be full.
            File.Delete(GetTemporaryPath(path));
            throw;
        }
    }

    /// <summary>Renames a damaged file, so that the next save does not destroy what can still be rescued, and returns its new path.</summary>
    public static string Quarantine(string path)
    {
        var kept = path + DamagedExtension;
        for (var number = 2; File.Exists(kept); number++)
            kept = path + DamagedExtension + number;
        File.Move(path, kept);
        return kept;
    }

    /// <summary>Returns the path of the file to which a draft belongs, whichever program has written it; null if the path is not that of a draft.</summary>
    internal static string? GetTargetPath(string draft)
        => TemporaryFileExtensionsRegex().Match(draft) is { Success: true } extensions ? draft[..extensions.Index] : null;

    /// <summary>Writes a draft. When this returns, the draft is really on the disk and not only on its way there.</summary>
    internal static void WriteTemporaryFile(string draft, ReadOnlySpan<byte> content)
    {
        using var file = File.OpenHandle(draft, FileMode.Create, FileAccess.Write);
        RandomAccess.Write(file, content, 0);
        RandomAccess.FlushToDisk(file);
    }

    /// <param name="draft">A draft of this program, or of another one that ended before it could put the draft in place.</param>
    internal static void CommitTemporaryFile(string draft) => File.Move(draft, GetTargetPath(draft)!, overwrite: true);

    // The ending may stand there several times, because a draft can have a draft of its own, see AtomicSave.
    // The backslash before TemporaryFileExtension belongs to the dot with which that text begins.
    [GeneratedRegex(@"(?<=[^/\\])(\.[0-9a-f]{8}\" + TemporaryFileExtension + @")+\z")]
    private static partial Regex TemporaryFileExtensionsRegex();
}

using System.Text.RegularExpressions;

namespace Pavik.Engine;

/// <summary>Writes files in one step: whenever the program ends, the old or the new one is there, and whole.</summary>
public static partial class WholeFile
{
    /// <summary>The end of a file's name while it is being written.</summary>
    public const string DraftEnding = ".temp";

    private const string AsideEnding = ".damaged";

    /// <summary>Two programs that write the same file must not share its draft.</summary>
    internal static readonly string ProgramName = $"{Guid.NewGuid():N}"[..8];

    /// <summary>What the file is called while this program writes it.</summary>
    public static string DraftOf(string path) => $"{path}.{ProgramName}{DraftEnding}";

    /// <summary>Makes the folder too. Failures reach the caller and leave the old file as it was.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        try
        {
            WriteDraft(DraftOf(path), content);
            PutInPlace(DraftOf(path));
        }
        catch
        {
            // On a full disk even half a draft is in the way.
            File.Delete(DraftOf(path));
            throw;
        }
    }

    /// <summary>Renames a damaged file, so that the next one does not destroy what can still be saved, and gives its new path.</summary>
    public static string SetAside(string path)
    {
        var kept = path + AsideEnding;
        for (var number = 2; File.Exists(kept); number++)
            kept = path + AsideEnding + number;
        File.Move(path, kept);
        return kept;
    }

    /// <summary>The file whose draft this is, be it of this program or another; none for any other file.</summary>
    internal static string? FileOf(string draft) => DraftEndings().Match(draft) is { Success: true } endings ? draft[..endings.Index] : null;

    /// <summary>It is on the disk when this returns, and not only on its way there.</summary>
    internal static void WriteDraft(string draft, ReadOnlySpan<byte> content)
    {
        using var file = File.OpenHandle(draft, FileMode.Create, FileAccess.Write);
        RandomAccess.Write(file, content, 0);
        RandomAccess.FlushToDisk(file);
    }

    /// <param name="draft">Of this program, or of one that ended before it could do this.</param>
    internal static void PutInPlace(string draft) => File.Move(draft, FileOf(draft)!, overwrite: true);

    // A draft may have a draft, too.
    [GeneratedRegex(@"(?<=[^/\\])(\.[0-9a-f]{8}\" + DraftEnding + @")+\z")]
    private static partial Regex DraftEndings();
}

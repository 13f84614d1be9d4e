namespace Pavik.Engine;

/// <summary>Writes files in one step: whenever the program ends, the old or the new one is there, and whole.</summary>
public static class WholeFile
{
    /// <summary>The end of a file's name while it is being written.</summary>
    public const string DraftEnding = ".temp";

    private const string AsideEnding = ".damaged";

    /// <summary>Makes the folder too. Failures reach the caller and leave the old file as it was.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        var draft = path + DraftEnding;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        try
        {
            using (var file = File.OpenHandle(draft, FileMode.Create, FileAccess.Write))
            {
                RandomAccess.Write(file, content, 0);
                RandomAccess.FlushToDisk(file);
            }

            File.Move(draft, path, overwrite: true);
        }
        catch
        {
            // On a full disk even half a draft is in the way.
            File.Delete(draft);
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
}

namespace Pavik.ContentBuilder;

/// <summary>The content beside a program.</summary>
public static class ProgramContent
{
    /// <summary>Brings over what is new or has changed since the last time.</summary>
    public static void Update(string contentFolder, string builtFolder, string programFolder)
    {
        Copy(Path.Combine(contentFolder, "files"), programFolder);
        Copy(Path.Combine(builtFolder, AssetStore.Folder), Path.Combine(programFolder, AssetStore.Folder));
    }

    private static void Copy(string from, string to)
    {
        foreach (var file in new DirectoryInfo(from).EnumerateFiles("*", SearchOption.AllDirectories))
        {
            var target = new FileInfo(Path.Combine(to, Path.GetRelativePath(from, file.FullName)));
            if (target.Exists && target.Length == file.Length && target.LastWriteTimeUtc == file.LastWriteTimeUtc)
                continue;

            // A game that runs meanwhile keeps the file it has open.
            target.Directory!.Create();
            file.CopyTo(target.FullName + ".new", overwrite: true);
            File.Move(target.FullName + ".new", target.FullName, overwrite: true);
        }
    }
}

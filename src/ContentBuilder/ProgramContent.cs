namespace Pavik.ContentBuilder;

/// <summary>Copies the built content into a program's folder.</summary>
public static class ProgramContent
{
    /// <summary>Copies the files that are new or have changed since the last time.</summary>
    public static void Update(string contentFolder, BuildOutputFolder built, string programFolder)
    {
        CopyChangedFiles(built, Path.Combine(contentFolder, "files"), programFolder);
        CopyChangedFiles(built, built.GetPath(AssetStore.BundleFolder), Path.Combine(programFolder, AssetStore.BundleFolder));
    }

    private static void CopyChangedFiles(BuildOutputFolder built, string from, string to)
    {
        foreach (var file in new DirectoryInfo(from).EnumerateFiles("*", SearchOption.AllDirectories))
        {
            var target = new FileInfo(Path.Combine(to, Path.GetRelativePath(from, file.FullName)));
            if (!target.Exists || target.Length != file.Length || target.LastWriteTimeUtc != file.LastWriteTimeUtc)
                built.CopyFile(file, target.FullName);
        }
    }
}

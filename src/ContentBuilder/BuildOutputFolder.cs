namespace Pavik.ContentBuilder;

/// <summary>The folder for the built content. Only one build at a time can use it, and other programs never see half-written files.</summary>
public sealed class BuildOutputFolder : IDisposable
{
    private readonly FileLock folderLock;
    private readonly string temporaryFolder;

    /// <summary>Opens the folder. Waits until no other build uses it.</summary>
    public BuildOutputFolder(string folder)
    {
        Location = Directory.CreateDirectory(folder).FullName;
        folderLock = FileLock.TryAcquire(GetPath("build.lock"), TimeSpan.MaxValue)!;
        temporaryFolder = GetPath("build.drafts");
        // An interrupted build may have left drafts behind.
        if (Directory.Exists(temporaryFolder))
            Directory.Delete(temporaryFolder, recursive: true);
        Directory.CreateDirectory(temporaryFolder);
    }

    public string Location { get; }

    public void Dispose() => folderLock.Dispose();

    internal string GetPath(string file) => Path.Combine(Location, file);

    internal void WriteFile(string path, byte[] bytes) => ReplaceFile(path, draft => File.WriteAllBytes(draft, bytes));

    internal void CopyFile(FileInfo file, string path) => ReplaceFile(path, draft => file.CopyTo(draft));

    // The file is replaced and not rewritten, so that a running game keeps the version that it has open.
    private void ReplaceFile(string path, Action<string> write)
    {
        var draft = Path.Combine(temporaryFolder, Path.GetRandomFileName());
        write(draft);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.Move(draft, path, overwrite: true);
    }
}

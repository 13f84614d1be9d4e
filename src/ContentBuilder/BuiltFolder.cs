namespace Pavik.ContentBuilder;

/// <summary>The folder for the built content. Only one build at a time can use it, and other programs never see half-written files.</summary>
public sealed class BuiltFolder : IDisposable
{
    private readonly FileClaim claim;
    private readonly string drafts;

    /// <summary>Opens the folder. Waits until no other build uses it.</summary>
    public BuiltFolder(string folder)
    {
        Location = Directory.CreateDirectory(folder).FullName;
        claim = FileClaim.Take(PathOf("build.lock"), TimeSpan.MaxValue)!;
        drafts = PathOf("build.drafts");
        // An interrupted build may have left drafts behind.
        if (Directory.Exists(drafts))
            Directory.Delete(drafts, recursive: true);
        Directory.CreateDirectory(drafts);
    }

    public string Location { get; }

    public void Dispose() => claim.Dispose();

    internal string PathOf(string file) => Path.Combine(Location, file);

    internal void Write(string path, byte[] bytes) => Put(path, draft => File.WriteAllBytes(draft, bytes));

    internal void Copy(FileInfo file, string path) => Put(path, draft => file.CopyTo(draft));

    // The file is replaced and not rewritten, so that a running game keeps the version that it has open.
    private void Put(string path, Action<string> write)
    {
        var draft = Path.Combine(drafts, Path.GetRandomFileName());
        write(draft);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.Move(draft, path, overwrite: true);
    }
}

namespace Pavik.ContentBuilder;

/// <summary>The folder that content is built into. One build at a time has it, and whoever reads or lists files meanwhile finds whole ones only.</summary>
public sealed class BuiltFolder : IDisposable
{
    private readonly FileClaim claim;
    private readonly string drafts;

    /// <summary>Waits until no other build has it.</summary>
    public BuiltFolder(string folder)
    {
        Location = Directory.CreateDirectory(folder).FullName;
        claim = FileClaim.Take(PathOf("build.lock"), TimeSpan.MaxValue)!;
        drafts = PathOf("build.drafts");
        // A build that was broken off may have left some.
        if (Directory.Exists(drafts))
            Directory.Delete(drafts, recursive: true);
        Directory.CreateDirectory(drafts);
    }

    public string Location { get; }

    public void Dispose() => claim.Dispose();

    internal string PathOf(string file) => Path.Combine(Location, file);

    internal void Write(string path, byte[] bytes) => Put(path, draft => File.WriteAllBytes(draft, bytes));

    internal void Copy(FileInfo file, string path) => Put(path, draft => file.CopyTo(draft));

    // A game that runs meanwhile keeps the file it has open.
    private void Put(string path, Action<string> write)
    {
        var draft = Path.Combine(drafts, Path.GetRandomFileName());
        write(draft);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.Move(draft, path, overwrite: true);
    }
}

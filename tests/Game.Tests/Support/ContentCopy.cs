namespace Pavik.Game.Tests;

/// <summary>A copy of the game's whole content, for tests that change it. Other tests, which run at the same time, use the original.</summary>
internal sealed class ContentCopy : IDisposable
{
    private static readonly string ShippedFolder = Path.Combine(AppContext.BaseDirectory, "content");

    private readonly string folder = Directory.CreateTempSubdirectory("content").FullName;

    public ContentCopy()
    {
        foreach (var file in Directory.GetFiles(ShippedFolder, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(folder, Path.GetRelativePath(ShippedFolder, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    public RuntimeOptions Options => new() { ContentFolder = folder };

    /// <param name="file">The path of the file, relative to the folder of the bundles.</param>
    public void DamageFile(string file, FileDamage kind)
    {
        var path = Path.Combine(folder, AssetStore.BundleFolder, file);
        var bytes = File.ReadAllBytes(path);
        switch (kind)
        {
            case Tests.FileDamage.Missing:
                File.Delete(path);
                break;
            case Tests.FileDamage.Empty:
                File.WriteAllBytes(path, []);
                break;
            case Tests.FileDamage.Corrupted:
                bytes.AsSpan(bytes.Length * 3 / 4).Clear();
                File.WriteAllBytes(path, bytes);
                break;
        }
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);
}

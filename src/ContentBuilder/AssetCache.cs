namespace Pavik.ContentBuilder;

/// <summary>Keeps what was slow to make for later builds, as long as its source stays the same.</summary>
/// <param name="sums">Of all assets, from their sources.</param>
internal sealed class AssetCache(BuiltFolder built, IReadOnlyDictionary<SourceAsset, string> sums)
{
    private readonly string folder = built.PathOf("build.cache");

    public byte[] Get(SourceAsset asset, Func<byte[]> make)
    {
        var path = Path.Combine(folder, sums[asset]);
        if (File.Exists(path))
            return File.ReadAllBytes(path);
        var bytes = make();
        built.Write(path, bytes);
        return bytes;
    }

    /// <summary>Deletes what belongs to older sources.</summary>
    public void Clean()
    {
        if (!Directory.Exists(folder))
            return;
        var used = sums.Values.ToHashSet();
        foreach (var file in Directory.EnumerateFiles(folder))
            if (!used.Contains(Path.GetFileName(file)))
                File.Delete(file);
    }
}

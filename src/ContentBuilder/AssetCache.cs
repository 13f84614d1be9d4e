namespace Pavik.ContentBuilder;

/// <summary>Saves assets that are slow to build, and uses them again in later builds as long as their sources do not change.</summary>
/// <param name="sums">The checksums of the sources of all assets.</param>
internal sealed class AssetCache(BuildOutputFolder built, IReadOnlyDictionary<SourceAsset, string> sums)
{
    private readonly string folder = built.GetPath("build.cache");

    public byte[] GetOrCreate(SourceAsset asset, Func<byte[]> make)
    {
        var path = Path.Combine(folder, sums[asset]);
        if (File.Exists(path))
            return File.ReadAllBytes(path);
        var bytes = make();
        built.WriteFile(path, bytes);
        return bytes;
    }

    /// <summary>Deletes the cached assets of older sources.</summary>
    public void DeleteStaleAssets()
    {
        if (!Directory.Exists(folder))
            return;
        var used = sums.Values.ToHashSet();
        foreach (var file in Directory.EnumerateFiles(folder))
            if (!used.Contains(Path.GetFileName(file)))
                File.Delete(file);
    }
}

namespace Pavik.Engine;

/// <summary>Where the asset of a reference lies: the path of its file without an ending and, for a sprite, its name in that atlas.</summary>
internal readonly record struct AssetAddress(AssetKind Kind, string Path, string Part)
{
    /// <summary>The name of the bundle built from that one file.</summary>
    public string Bundle => $"{Path}{Kind.Ending}{AssetKinds.BundleEnding}".ToLowerInvariant();

    public static AssetAddress Of(Type type, string path)
    {
        var kind = AssetKinds.For(type);
        var end = type == typeof(Sprite) ? Math.Max(path.LastIndexOf('/'), 0) : path.Length;
        return new AssetAddress(kind, kind.Folder + path[..end], path[end..].TrimStart('/'));
    }
}

namespace Pavik.Engine;

/// <summary>Where a referenced asset is found: the path of its file without the ending and, for a sprite, the sprite's name in that atlas.</summary>
internal readonly record struct AssetAddress(AssetKind Kind, string Path, string SpriteName)
{
    /// <summary>The name of the bundle that is built from the asset's file.</summary>
    public string BundleName => $"{Path}{Kind.Extension}{AssetKinds.BundleExtension}".ToLowerInvariant();

    public static AssetAddress Create(Type type, string path)
    {
        var kind = AssetKinds.FindByType(type);
        var end = type == typeof(Sprite) ? Math.Max(path.LastIndexOf('/'), 0) : path.Length;
        return new AssetAddress(kind, kind.Folder + path[..end], path[end..].TrimStart('/'));
    }
}

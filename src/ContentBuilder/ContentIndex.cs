namespace Pavik.ContentBuilder;

/// <summary>All assets that references can name.</summary>
internal sealed class ContentIndex
{
    private readonly Dictionary<(AssetKind, string), (SourceBundle Bundle, SourceAsset Asset)> assets = [];

    public ContentIndex(IEnumerable<SourceBundle> bundles, Action<ContentProblem> report)
    {
        var files = new Dictionary<string, SourceFile>();
        foreach (var bundle in bundles)
        {
            foreach (var asset in bundle.Assets)
            {
                if (!files.TryAdd(asset.BundleName, asset.File))
                    report(new ContentProblem(asset.File.Path, 1, $"there is another file for '{asset.BundleName}': {files[asset.BundleName].Path}"));

                // What shares a bundle with others is found by code alone.
                else if (bundle.IsPacked || bundle.Name == asset.BundleName)
                    assets.Add((asset.Kind, asset.Path.ToLowerInvariant()), (bundle, asset));
            }
        }
    }

    /// <summary>None where the reference leads nowhere.</summary>
    public (SourceBundle Bundle, SourceAsset Asset)? Find(AssetAddress address)
    {
        if (!assets.TryGetValue((address.Kind, address.Path.ToLowerInvariant()), out var found))
            return null;
        return address.Part.Length == 0 || found.Asset.Importer.SpritesOf(found.Asset).Contains(address.Part, StringComparer.OrdinalIgnoreCase)
            ? found
            : null;
    }
}

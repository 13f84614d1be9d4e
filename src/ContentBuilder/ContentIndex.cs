namespace Pavik.ContentBuilder;

/// <summary>Finds the assets to which templates and other assets can refer.</summary>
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

                // Assets that share a bundle are loaded by code alone, so references cannot name them, unless the bundle is packed.
                else if (bundle.HoldsPackedAssets || bundle.Name == asset.BundleName)
                    assets.Add((asset.Kind, asset.Path.ToLowerInvariant()), (bundle, asset));
            }
        }
    }

    /// <summary>Finds an asset and its bundle; null if there is no such asset.</summary>
    public (SourceBundle Bundle, SourceAsset Asset)? Find(AssetAddress address)
    {
        if (!assets.TryGetValue((address.Kind, address.Path.ToLowerInvariant()), out var found))
            return null;
        return address.SpriteName.Length == 0 || found.Asset.Importer.GetSpriteNames(found.Asset).Contains(address.SpriteName, StringComparer.OrdinalIgnoreCase)
            ? found
            : null;
    }
}

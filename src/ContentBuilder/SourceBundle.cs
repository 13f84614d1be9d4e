namespace Pavik.ContentBuilder;

/// <summary>The assets of one bundle. The first one is the main asset.</summary>
internal sealed record SourceBundle(string Name, IReadOnlyList<SourceAsset> Assets)
{
    /// <summary>Whether this is a variant of another bundle. The last part of its name is the name of the variant.</summary>
    public bool IsVariant { get; init; }

    public bool HoldsPackedAssets => Name == AssetStore.PackedBundleName;
}

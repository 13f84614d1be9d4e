namespace Pavik.ContentBuilder;

/// <summary>The assets that go into one bundle, the main one first.</summary>
internal sealed record SourceBundle(string Name, IReadOnlyList<SourceAsset> Assets)
{
    /// <summary>It stands for a bundle in one of its variants; the variant is the last part of its name.</summary>
    public bool IsVariant { get; init; }

    public bool IsPacked => Name == AssetStore.PackedBundle;
}

namespace Pavik.Engine;

/// <summary>One sort of asset: how content files name it and how its bytes become an asset.</summary>
/// <param name="Name">What bundles call it.</param>
/// <param name="Type">What it is once loaded.</param>
/// <param name="Folder">Where its files lie; references to it leave this out.</param>
/// <param name="Ending">What its bundle's name has after the path.</param>
/// <param name="Prepare">Does all that can be done off the main thread.</param>
internal sealed record AssetKind(string Name, Type Type, string Folder, string Ending, Func<AssetData, PreparedAsset> Prepare)
{
    /// <summary>Pictures take the most time and memory; they refer to nothing, and nobody changes them.</summary>
    public bool IsPicture => Type == typeof(Texture) || Type == typeof(SpriteAtlas);
}

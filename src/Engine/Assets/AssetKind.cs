namespace Pavik.Engine;

/// <summary>One sort of asset: how content files name it and how its bytes become an asset.</summary>
/// <param name="Name">The kind's name in bundles.</param>
/// <param name="Type">The class of the loaded asset.</param>
/// <param name="Folder">The folder of its files; references to an asset leave this folder out.</param>
/// <param name="Extension">What follows the path in the name of a bundle.</param>
/// <param name="Prepare">Reads and decodes an asset, as far as any thread can do this.</param>
internal sealed record AssetKind(string Name, Type Type, string Folder, string Extension, Func<AssetLoadContext, PreparedAsset> Prepare)
{
    /// <summary>Whether the asset is a texture or an atlas. These take the most time and memory; they refer to nothing, and nobody changes them.</summary>
    public bool IsTextureOrAtlas => Type == typeof(Texture) || Type == typeof(SpriteAtlas);
}

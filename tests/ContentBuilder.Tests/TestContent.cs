/*
 * Makes asset bundles in memory, so that tests need no content folder. The byte-array overload of
 * SerializeBundle writes a bundle with a single asset, and the other helpers turn their input into
 * bytes for it.
 */
using System.Text;

namespace Pavik.ContentBuilder.Tests;

/// <summary>Small bundles made in memory.</summary>
internal static class TestContent
{
    public static byte[] SerializeBundle(AssetKind kind, string path, string text) => SerializeBundle(kind, path, Encoding.UTF8.GetBytes(text));

    /// <summary>
    /// The asset is named after the last part of the path: 'UI/Shop' would be loaded as 'Shop'.
    /// </summary>
    public static byte[] SerializeBundle(AssetKind kind, string path, byte[] bytes)
        => BundleSerializer.Write(new AssetAddress(kind, kind.Folder + path, "").BundleName, [(Path.GetFileName(path), kind, $"{path}.xml", bytes)]);

    public static Bundle OpenBundle(AssetKind kind, string path, string text) => Bundle.Open(SerializeBundle(kind, path, text))!;

    public static SceneObject LoadTemplate(string xml) => OpenBundle(AssetKinds.Template, "Test", xml).Load<SceneObject>("Test")!;

    /// <summary>An atlas whose sprites are single pixels.</summary>
    public static Bundle OpenAtlas(string path, params string[] sprites)
    {
        // Three sprites give a page of 3 × 1 pixels, whose twelve bytes stay zero; sprite i takes
        // the pixel at x = i.
        var page = TextureSerializer.WriteTexture(sprites.Length, 1, hasMipmaps: false, repeats: false, new byte[sprites.Length * 4]);
        var data = sprites.Select((name, i) => new SpriteData(name, 0, new Rect(i, 0, 1, 1), Vector2.Zero, 100, default)).ToList();
        return Bundle.Open(SerializeBundle(AssetKinds.Atlas, path, TextureSerializer.WriteAtlas([page], data)))!;
    }
}

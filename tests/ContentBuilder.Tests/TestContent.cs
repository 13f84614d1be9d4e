using System.Text;

namespace Pavik.ContentBuilder.Tests;

/// <summary>Small bundles made in memory.</summary>
internal static class TestContent
{
    public static byte[] Write(AssetKind kind, string path, string text) => Write(kind, path, Encoding.UTF8.GetBytes(text));

    public static byte[] Write(AssetKind kind, string path, byte[] bytes)
        => BundleFormat.Write(new AssetAddress(kind, kind.Folder + path, "").Bundle, [(Path.GetFileName(path), kind, $"{path}.xml", bytes)]);

    public static Bundle Open(AssetKind kind, string path, string text) => Bundle.Open(Write(kind, path, text))!;

    public static SceneObject Template(string xml) => Open(AssetKinds.Template, "Test", xml).Load<SceneObject>("Test")!;

    /// <summary>An atlas whose sprites are single pixels.</summary>
    public static Bundle OpenAtlas(string path, params string[] sprites)
    {
        var page = Pictures.WriteTexture(sprites.Length, 1, hasMipmaps: false, repeats: false, new byte[sprites.Length * 4]);
        var data = sprites.Select((name, i) => new SpriteData(name, 0, new Rect(i, 0, 1, 1), Vector2.Zero, 100, default)).ToList();
        return Bundle.Open(Write(AssetKinds.Atlas, path, Pictures.WriteAtlas([page], data)))!;
    }
}

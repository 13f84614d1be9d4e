using System.Text;

namespace Pavik.Game.Tests;

/// <summary>Small bundles for every loader to find, kept with the saved data of the run.</summary>
internal static class TestBundle
{
    public static void WriteTexts(string path, params (string Name, string Text)[] texts)
        => Write(path, AssetKinds.Text, texts);

    public static void WriteTemplate(string path, string xml)
        => Write(path + ".prefab", AssetKinds.Template, (Path.GetFileName(path), xml));

    private static void Write(string path, AssetKind kind, params (string Name, string Text)[] assets)
        => DataFiles.Write(path + AssetKinds.BundleEnding,
            BundleFormat.Write(path, [.. assets.Select(asset => (asset.Name, kind, asset.Name, Encoding.UTF8.GetBytes(asset.Text)))]));
}

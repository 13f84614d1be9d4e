/*
 * Serializes texts, templates, sounds and manifests into bundle files. The public writers turn
 * their content into bytes and pass it to the private Write overloads, which set up the bundle
 * services first; only WriteManifest writes its file directly. CreateObject goes the whole way,
 * from XML to a bundle and back to an object.
 */
using System.Text;

namespace Pavik.Game.Tests;

/// <summary>Makes small bundles that every loader finds. They lie in the data folder of the run.</summary>
internal static class TestBundle
{
    public static void WriteTexts(string path, params (string Name, string Text)[] texts)
        => Write(path, AssetKinds.Text, texts);

    /// <summary>
    /// The path "ui/tests/window" gives the bundle "ui/tests/window.prefab" plus the common
    /// extension, with one asset named "window".
    /// </summary>
    public static void WriteTemplate(string path, string xml)
        => Write(path + ".prefab", AssetKinds.Template, (Path.GetFileName(path), xml));

    /// <summary>Creates the object that a template describes.</summary>
    public static SceneObject CreateObject(string xml)
    {
        // Each call writes to the same bundle name, so the result is a clone and the bundle is
        // unloaded before the method returns.
        WriteTemplate("sample", xml);
        var bundle = Bundle.Open("sample.prefab" + AssetKinds.BundleExtension)!;
        var made = bundle.Load<SceneObject>("sample")!.Clone();
        bundle.Unload();
        return made;
    }

    /// <summary>
    /// At 1000 samples a second on one channel, 3 seconds become 3000 samples of zero.
    /// </summary>
    public static void WriteSilence(string path, int seconds)
        => Write(path + ".sound", AssetKinds.Sound, (Path.GetFileName(path), SoundSerializer.Write(new short[seconds * 1000], channels: 1, frequency: 1000)));

    /// <summary>Writes which bundles of that folder need which others, separated by semicolons.</summary>
    public static void WriteManifest(string folder, params (string Bundle, string Needs)[] bundles)
    {
        var rows = bundles.Select(bundle => $"""<Bundles Name="{bundle.Bundle}" Needs="{bundle.Needs}"/>""");
        var manifest = Encoding.UTF8.GetBytes($"<BundleManifest>{string.Concat(rows)}</BundleManifest>");
        DataFiles.Write($"{folder}/{BundleManifest.BundleName}",
            BundleSerializer.Write(BundleManifest.BundleName, [(BundleManifest.AssetName, AssetKinds.Data, BundleManifest.AssetName, manifest)]));
    }

    private static void Write(string path, AssetKind kind, params (string Name, string Text)[] assets)
        => Write(path, kind, Array.ConvertAll(assets, asset => (asset.Name, Encoding.UTF8.GetBytes(asset.Text))));

    private static void Write(string path, AssetKind kind, params (string Name, byte[] Bytes)[] assets)
    {
        // Install keeps services that are already set, so it can run before each write.
        TestBundleServices.Install();
        DataFiles.Write(
            path + AssetKinds.BundleExtension,
            BundleSerializer.Write(path, [.. assets.Select(asset => (asset.Name, kind, asset.Name, asset.Bytes))]));
    }
}

/*
 * Turns a folder of built bundles into a package folder: the encrypted bundles, a list and a
 * version file. Describe reads the folder into a PackageManifest whose names are still relative
 * paths. Write then renames each entry, encrypts its file and fills in method, size and digest, so
 * the list is complete only after that loop.
 */
using System.Globalization;
using Ferrox.Tools;

namespace Ferrox;

/// <summary>Makes a package out of built bundles.</summary>
public static class PackageBuild
{
    private const string SearchPattern = "*" + AppSetting.ExtName;

    /// <summary>Stores every bundle of a folder as the encryption says, with the list that clients ask a server for.</summary>
    public static void Write(string bundleFolder, string packageFolder, long version, IBundleEncryption encryption)
    {
        var manifest = Describe(bundleFolder);
        manifest.Version = version;
        Directory.CreateDirectory(packageFolder);
        foreach (var bundle in manifest.Bundles)
        {
            // The path needs the name with its slashes, so it must be built before the next line
            // flattens it.
            var source = Path.Combine(bundleFolder, bundle.Name);
            bundle.Name = FileNameOf(bundle.Name);
            // Needs must change in the same way as names, or PackageManifest.Find would miss them.
            bundle.Needs = Array.ConvertAll(bundle.Needs, FileNameOf);
            (bundle.Method, var bytes) = encryption.Encrypt(bundle.Name, source);
            (bundle.Size, bundle.Digest) = (bytes.Length, MD5Utils.MD5ByteFile(bytes));
            // Size and digest above describe these encrypted bytes, not the built file.
            File.WriteAllBytes(Path.Combine(packageFolder, bundle.Name), bytes);
        }

        File.WriteAllBytes(Path.Combine(packageFolder, AssetPackage.ManifestFile(version)), manifest.Write());
        // Written last, so a failure earlier on leaves no version file naming a list that was not
        // written.
        File.WriteAllText(Path.Combine(packageFolder, AssetPackage.VersionFile), version.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>The bundles of a folder as they lie there.</summary>
    public static PackageManifest Describe(string bundleFolder)
    {
        // If this is null, every file found is kept, without needs; otherwise only listed bundles
        // are.
        var needs = Bundle.Open(Path.Combine(bundleFolder, BundleManifest.BundleName))?.Load<BundleManifest>(BundleManifest.AssetName);
        // Ordinal order matters: when two bundles share a location, FindHolder returns the earlier
        // one.
        return new PackageManifest
        {
            Bundles =
            [
                .. from path in Directory.EnumerateFiles(bundleFolder, SearchPattern, SearchOption.AllDirectories).Order(StringComparer.Ordinal)
                   let name = StringTools.ChangePathFormat(Path.GetRelativePath(bundleFolder, path))
                   where needs?.Bundles.Contains(name) != false
                   select new PackageBundle { Name = name, Needs = needs?.GetAllDependencies(name) ?? [], Tags = [name.Split('/')[0]], Assets = FindAssets(path, name) },
            ],
        };
    }

    /// <summary>
    /// PackageManifest.Read rejects names with a slash; "ui/main" becomes "ui_main".
    /// </summary>
    private static string FileNameOf(string bundle) => bundle.Replace('/', '_');

    private static Dictionary<string, string> FindAssets(string path, string name)
    {
        if (Bundle.Open(path) is not { } bundle)
            return [];
        // A lone asset "Main" in "ui/main.prefab" plus the extension is found under
        // "ui/main.prefab".
        var location = name[..^AppSetting.ExtName.Length];
        // Those of a folder are asked for by their own names.
        var assets = bundle.AssetNames.Count == 1
            ? new Dictionary<string, string> { [location] = bundle.AssetNames[0] }
            : bundle.AssetNames.ToDictionary(static asset => asset.ToLowerInvariant());
        // Atlases are asked for in both spellings.
        if (bundle.Has<SpriteAtlas>(bundle.AssetNames[0]))
            assets[$"{AppSetting.UIAtlasDir}{bundle.AssetNames[0]}.spriteatlas"] = bundle.AssetNames[0];
        bundle.Unload();
        return assets;
    }
}

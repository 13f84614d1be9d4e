using System.Globalization;

namespace Ferrox;

/// <summary>Creates a package from built bundles.</summary>
public static class PackageBuilder
{
    /// <summary>Writes all bundles of a folder with this encryption, and the list that games request from the content server.</summary>
    public static void WritePackage(string bundleFolder, string packageFolder, long version, IBundleEncryption encryption)
    {
        var manifest = CreateManifest(bundleFolder);
        manifest.Version = version;
        Directory.CreateDirectory(packageFolder);
        foreach (var bundle in manifest.Bundles)
        {
            var source = $"{bundleFolder}/{bundle.Name}";
            bundle.Name = GetFileName(bundle.Name);
            bundle.Needs = Array.ConvertAll(bundle.Needs, GetFileName);
            (bundle.Method, var bytes) = encryption.Encrypt(bundle.Name, source);
            bundle.Size = bytes.Length;
            bundle.Digest = MD5Utils.MD5ByteFile(bytes);
            File.WriteAllBytes(Path.Combine(packageFolder, bundle.Name), bytes);
        }

        File.WriteAllBytes(Path.Combine(packageFolder, AssetPackage.GetManifestFileName(version)), manifest.SerializeToJson());
        File.WriteAllText(Path.Combine(packageFolder, AssetPackage.VersionFileName), version.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>Creates the list for the bundles in a folder.</summary>
    public static PackageManifest CreateManifest(string bundleFolder)
    {
        var built = Bundle.Open($"{bundleFolder}/{BundleManifest.BundleName}")?.Load<BundleManifest>(BundleManifest.AssetName)
            ?? throw new InvalidDataException($"There are no built bundles in '{bundleFolder}'.");
        return new PackageManifest
        {
            Bundles =
            [
                .. built.BundleNames.Select(bundle => new PackageBundle
                {
                    Name = bundle,
                    Needs = built.GetAllDependencies(bundle),
                    Tags = [bundle.Split('/')[0]],
                    Assets = FindAssets(bundleFolder, bundle),
                }),
            ],
        };
    }

    private static string GetFileName(string bundle) => bundle.Replace('/', '_');

    private static Dictionary<string, string> FindAssets(string bundleFolder, string name)
    {
        if (Bundle.Open($"{bundleFolder}/{name}") is not { } bundle)
            return [];
        var names = bundle.AssetNames;
        bundle.Unload();
        // A bundle with several assets was built from a folder, and its assets are requested by their own names.
        return names is [var only]
            ? new Dictionary<string, string> { [name[..^AppSetting.ExtName.Length]] = only }
            : names.ToDictionary(static asset => asset.ToLowerInvariant());
    }
}

using System.Text;
using System.Text.Json;

namespace Ferrox;

/// <summary>One version of a package's content: its bundles, and where each asset is.</summary>
public sealed class PackageManifest
{
    public long Version;
    public PackageBundle[] Bundles = [];

    private Dictionary<string, PackageBundle>? bundlesByName;
    private Dictionary<string, (PackageBundle Holder, string Asset)>? assetsByLocation;

    /// <exception cref="InvalidDataException">The text is not the list of a package, or has values that are not safe.</exception>
    public static PackageManifest Parse(ReadOnlySpan<byte> json)
    {
        try
        {
            var manifest = JsonFieldSerializer.Read<PackageManifest>(json) ?? new PackageManifest();
            if (Array.TrueForAll(manifest.Bundles, IsValidBundle))
                return manifest;
            throw new InvalidDataException("A bundle in the package's list has an invalid name or digest.");
        }
        catch (JsonException failure)
        {
            throw new InvalidDataException("A package's list is damaged: " + failure.Message, failure);
        }
    }

    public byte[] SerializeToJson() => Encoding.UTF8.GetBytes(JsonFieldSerializer.Write(this));

    /// <summary>Finds a bundle by its name.</summary>
    public PackageBundle? FindBundle(string bundle)
    {
        bundlesByName ??= Bundles.DistinctBy(static one => one.Name).ToDictionary(static one => one.Name);
        return bundlesByName.GetValueOrDefault(bundle);
    }

    /// <summary>Finds the asset at this location and the bundle that contains it, ignoring upper and lower case. Holder is null if there is none.</summary>
    public (PackageBundle? Holder, string Asset) FindAsset(string location)
    {
        assetsByLocation ??= IndexLocations();
        return assetsByLocation.TryGetValue(location, out var found) ? found : (null, "");
    }

    private static bool IsValidBundle(PackageBundle? bundle)
        => bundle is not null && IsSafeFileName(bundle.Name) && IsDigest(bundle.Digest) && bundle.Needs.All(IsSafeFileName);

    // The names are used in paths and addresses, so a name must not lead to another folder.
    private static bool IsSafeFileName(string? name)
        => name is [not '.', ..] && name.All(static letter => char.IsAsciiLetterOrDigit(letter) || letter is '_' or '-' or '.' or ' ');

    private static bool IsDigest(string digest) => digest.Length == 32 && digest.All(char.IsAsciiHexDigitLower);

    // If several assets have the same location, the first one counts.
    private Dictionary<string, (PackageBundle Holder, string Asset)> IndexLocations()
    {
        var index = new Dictionary<string, (PackageBundle Holder, string Asset)>(StringComparer.OrdinalIgnoreCase);
        foreach (var bundle in Bundles)
            foreach (var (location, asset) in bundle.Assets)
                index.TryAdd(location, (bundle, asset));
        return index;
    }
}

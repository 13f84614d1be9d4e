using System.Text;
using System.Text.Json;

namespace Ferrox;

/// <summary>One version of a package's content: its bundles, and where each asset is.</summary>
public sealed class PackageManifest
{
    public long Version;
    public PackageBundle[] Bundles = [];

    private Dictionary<string, PackageBundle>? byName;
    private Dictionary<string, PackageBundle>? byLocation;

    /// <exception cref="InvalidDataException">The text is no list of a package, or one that must not be trusted.</exception>
    public static PackageManifest Read(ReadOnlySpan<byte> json)
    {
        try
        {
            var manifest = FieldJson.Read<PackageManifest>(json) ?? new PackageManifest();
            return Array.TrueForAll(manifest.Bundles, static bundle => bundle is not null && IsFileName(bundle.Name) && IsDigest(bundle.Digest) && bundle.Needs.All(IsFileName))
                ? manifest
                : throw new InvalidDataException("A package's list names a bundle that is none.");
        }
        catch (JsonException failure)
        {
            throw new InvalidDataException("A package's list is damaged: " + failure.Message, failure);
        }
    }

    public byte[] Write() => Encoding.UTF8.GetBytes(FieldJson.Write(this));

    /// <summary>By the bundle's name.</summary>
    public PackageBundle? Find(string bundle)
    {
        byName ??= IndexBy(static one => [one.Name]);
        return byName.GetValueOrDefault(bundle);
    }

    /// <summary>The bundle that holds the asset at exactly that location.</summary>
    public PackageBundle? FindHolder(string location)
    {
        byLocation ??= IndexBy(static one => one.Assets.Keys);
        return byLocation.GetValueOrDefault(location);
    }

    // Names become paths and addresses, so that none may lead out of its folder.
    private static bool IsFileName(string? name)
        => name is [not '.', ..] && name.All(static letter => char.IsAsciiLetterOrDigit(letter) || letter is '_' or '-' or '.' or ' ');

    private static bool IsDigest(string digest) => digest.Length == 32 && digest.All(char.IsAsciiHexDigitLower);

    // The first of several counts.
    private Dictionary<string, PackageBundle> IndexBy(Func<PackageBundle, IEnumerable<string>> keysOf)
    {
        var index = new Dictionary<string, PackageBundle>();
        foreach (var bundle in Bundles)
            foreach (var key in keysOf(bundle))
                index.TryAdd(key, bundle);
        return index;
    }
}

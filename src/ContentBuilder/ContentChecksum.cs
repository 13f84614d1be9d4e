using System.Security.Cryptography;
using System.Text;

namespace Pavik.ContentBuilder;

/// <summary>Checksums that show whether a bundle has to be built again.</summary>
internal static class ContentChecksum
{
    /// <summary>The checksum of an asset. It covers the sources, the importer's code, the file format, and everything else that the importer uses.</summary>
    public static string Of(SourceAsset asset)
    {
        using var sum = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
        sum.AppendData(typeof(ContentChecksum).Module.ModuleVersionId.ToByteArray());
        sum.AppendData(BitConverter.GetBytes(BundleSerializer.FormatVersion));
        sum.AppendData(Encoding.UTF8.GetBytes(asset.Importer.DescribeExtraDependencies(asset)));
        foreach (var file in asset.AdditionalFiles.Prepend(asset.File))
        {
            var bytes = file.ReadBytes();
            sum.AppendData(Encoding.UTF8.GetBytes($"{file.Path}|{bytes.Length}|"));
            sum.AppendData(bytes);
        }

        return Convert.ToHexStringLower(sum.GetHashAndReset());
    }

    /// <summary>The checksum of a bundle. It covers the assets, the format of bundles, and the key with which the bundle is stored.</summary>
    public static string Of(IEnumerable<string> assetSums, string seed)
        => Of(Encoding.UTF8.GetBytes($"{BundleSerializer.FormatVersion}|{seed}|{string.Join('|', assetSums)}"));

    /// <summary>The checksum of the whole content. It covers everything on which the check of the content depends, including the game's classes.</summary>
    public static string OfWholeContent(IEnumerable<string> bundleSums)
    {
        var classVersions = TemplateClasses.ComponentAssemblies.Select(assembly => $"{assembly.ManifestModule.ModuleVersionId}").Order();
        return Of(Encoding.UTF8.GetBytes(string.Join('|', bundleSums.Concat(classVersions))));
    }

    public static string Of(byte[] bytes) => Convert.ToHexStringLower(MD5.HashData(bytes));
}

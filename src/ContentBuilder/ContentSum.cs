using System.Security.Cryptography;
using System.Text;

namespace Pavik.ContentBuilder;

/// <summary>Sums that change when a bundle has to be built anew.</summary>
internal static class ContentSum
{
    /// <summary>Covers the sources, the code that makes the asset out of them, the form that it takes, and what else that code goes by.</summary>
    public static string Of(SourceAsset asset)
    {
        using var sum = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
        sum.AppendData(typeof(ContentSum).Module.ModuleVersionId.ToByteArray());
        sum.AppendData(BitConverter.GetBytes(BundleFormat.Version));
        sum.AppendData(Encoding.UTF8.GetBytes(asset.Importer.FactsFor(asset)));
        foreach (var file in asset.Parts.Prepend(asset.File))
        {
            var bytes = file.Read();
            sum.AppendData(Encoding.UTF8.GetBytes($"{file.Path}|{bytes.Length}|"));
            sum.AppendData(bytes);
        }

        return Convert.ToHexStringLower(sum.GetHashAndReset());
    }

    /// <summary>Covers the assets, the form of the bundle, and the key under which it is stored.</summary>
    public static string Of(IEnumerable<string> assetSums, string seed) => Of(Encoding.UTF8.GetBytes($"{BundleFormat.Version}|{seed}|{string.Join('|', assetSums)}"));

    /// <summary>Covers everything that a check of the content depends on, the game's classes included.</summary>
    public static string OfAll(IEnumerable<string> bundleSums)
        => Of(Encoding.UTF8.GetBytes(string.Join('|', bundleSums.Concat(TemplateClasses.Assemblies.Select(assembly => $"{assembly.ManifestModule.ModuleVersionId}").Order()))));

    public static string Of(byte[] bytes) => Convert.ToHexStringLower(MD5.HashData(bytes));
}

using System.Security.Cryptography;
using System.Text;

namespace Pavik.ContentBuilder;

/// <summary>Sums that change when a bundle has to be built anew.</summary>
internal static class ContentSum
{
    /// <summary>Covers the sources, the code that turns them into a bundle, and the key under which that is stored.</summary>
    public static string Of(SourceBundle bundle, string seed)
    {
        using var sum = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
        sum.AppendData(typeof(ContentSum).Module.ModuleVersionId.ToByteArray());
        sum.AppendData([BundleFormat.Version]);
        sum.AppendData(Encoding.UTF8.GetBytes(seed));
        foreach (var file in bundle.Assets.SelectMany(asset => asset.Parts.Prepend(asset.File)))
        {
            var bytes = file.Read();
            sum.AppendData(Encoding.UTF8.GetBytes($"{file.Path}|{bytes.Length}|"));
            sum.AppendData(bytes);
        }

        return Convert.ToHexStringLower(sum.GetHashAndReset());
    }

    /// <summary>Covers everything that a check of the content depends on, the game's classes included.</summary>
    public static string OfAll(IEnumerable<string> bundleSums)
        => Of(Encoding.UTF8.GetBytes(string.Join('|', bundleSums.Concat(TemplateClasses.Assemblies.Select(assembly => $"{assembly.ManifestModule.ModuleVersionId}").Order()))));

    public static string Of(byte[] bytes) => Convert.ToHexStringLower(MD5.HashData(bytes));
}

using System.Globalization;
using System.Text;

namespace Pavik.ContentBuilder;

/// <summary>Writes the list of all bundles for the game. Its first line is about the list itself, and each further line about one file.</summary>
internal static class BundleListWriter
{
    private const int ContentVersion = 1;

    /// <param name="seed">The key of the bundles. If it is not empty, the list contains it, and is encrypted as well.</param>
    public static byte[] Serialize(IEnumerable<BuiltBundle> bundles, string seed)
    {
        var head = $"{ContentVersion}|{AssetStore.ProjectName}|{DeviceInfo.SystemName}";
        var lines = bundles.OrderBy(bundle => bundle.Name, StringComparer.Ordinal)
            .Select(bundle => string.Create(CultureInfo.InvariantCulture, $"{bundle.Name}|{bundle.Name}|{bundle.FileChecksum}|{bundle.Size}|{ContentVersion}"))
            .Prepend(seed.Length == 0 ? head : $"{head}|{seed}");
        var list = Encoding.UTF8.GetBytes(string.Join('\n', lines) + "\n");
        return seed.Length == 0 ? list : XXTEAHelper.Encrypt(list, GameConst.PackedConfigKey);
    }
}

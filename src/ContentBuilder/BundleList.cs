using System.Globalization;

namespace Pavik.ContentBuilder;

/// <summary>The list of all bundles that the game reads first: a line about the list, then one for each file.</summary>
internal static class BundleList
{
    private const string FileName = "ABFiles.txt";
    private const int ContentVersion = 1;

    public static void Write(string folder, IEnumerable<BuiltBundle> bundles)
    {
        var lines = bundles.OrderBy(bundle => bundle.Name, StringComparer.Ordinal)
            .Select(bundle => string.Create(CultureInfo.InvariantCulture, $"{bundle.Name}|{bundle.Name}|{bundle.FileSum}|{bundle.Size}|{ContentVersion}"))
            .Prepend($"{ContentVersion}|{AssetStore.GameName}");
        File.WriteAllText(Path.Combine(folder, FileName), string.Join('\n', lines) + "\n");
    }
}

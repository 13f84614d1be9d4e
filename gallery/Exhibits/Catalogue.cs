using AssetBundles;

namespace Pavik.Gallery;

/// <summary>Finds all there is to see.</summary>
internal sealed class Catalogue
{
    private const string TemplateEnding = ".prefab.strova3d";
    private const string PackedBundle = "packed.strova3d";
    private const string WindowFolder = "ui/";
    private const string AtlasFolder = "uiatlas/";

    private readonly List<Exhibit> all = [];

    public Catalogue()
    {
        var windows = Ferrox.Utility.AssemblyUtility.LoadGameAssembly().DerivedFrom<BaseUI>().ToDictionary(BundleOf);
        foreach (var (bundle, window) in windows)
            all.AddRange(WindowExamples.Of(window).Select(example => new WindowExhibit(bundle, example)));
        all.Add(new KitExhibit());
        all.Add(new ConsoleExhibit());
        all.AddRange(CallExhibit.All);
        all.AddRange(HomeExhibit.All);
        all.AddRange(GuideExhibit.All);
        all.AddRange(ShipExhibit.All);
        all.AddRange(WeaponExhibit.All);
        all.AddRange(TeamExhibit.All);
        all.AddRange(BossExhibit.All);
        all.AddRange(ActionExhibit.All);
        all.AddRange(MissionExhibit.All);
        all.AddRange(BattleExhibit.All);
        all.AddRange(MonthExhibit.All);
        // What stands in scenes comes after the interface, because it needs the home screen's place.
        foreach (var bundle in Corvane.AssetBundleManifestObject!.Bundles.Prepend(PackedBundle).OrderBy(static bundle => !bundle.StartsWith(WindowFolder, StringComparison.Ordinal)))
        {
            if (bundle.EndsWith(TemplateEnding, StringComparison.Ordinal) && !windows.ContainsKey(bundle))
                all.AddRange(TemplateExhibit.In(bundle));
            else if (bundle == PackedBundle || bundle.StartsWith(AtlasFolder, StringComparison.Ordinal))
                all.AddRange(SpriteExhibit.In(bundle));
        }
    }

    public bool Knows(string name) => all.Exists(exhibit => IsNamed(exhibit, name) || IsIn(exhibit, name));

    /// <summary>What bears one of the names, or fills sheets by itself, gets its own, with more room; all else shares one with its folder.</summary>
    public IEnumerable<(Sheet Sheet, IEnumerable<Exhibit> Exhibits)> Arrange(IReadOnlyList<string> names)
    {
        var inFolders = all.Where(exhibit => names.Count == 0 && !exhibit.IsLong || names.Any(name => IsIn(exhibit, name))).ToLookup(static exhibit => exhibit.IsLong);
        foreach (var named in all.Where(exhibit => names.Any(name => IsNamed(exhibit, name))).Union(inFolders[true]).GroupBy(static exhibit => exhibit.Name))
            yield return (new Sheet(named.Key, named.First().Room), named);
        foreach (var folder in inFolders[false].GroupBy(static exhibit => exhibit.Folder.ToLowerInvariant()))
            yield return (new Sheet(folder.Key.Replace('/', '-'), Sheet.Small), folder);
    }

    private static string BundleOf(Type window) => $"{WindowFolder}{((BaseUI)Activator.CreateInstance(window)!).UIPath}{TemplateEnding}".ToLowerInvariant();

    private static bool IsNamed(Exhibit exhibit, string name) => exhibit.Name.Equals(name, StringComparison.OrdinalIgnoreCase);

    private static bool IsIn(Exhibit exhibit, string folder)
        => $"/{exhibit.Folder}/".Contains($"/{folder.Trim('/')}/", StringComparison.OrdinalIgnoreCase);
}

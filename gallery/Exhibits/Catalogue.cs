using AssetBundles;

namespace Pavik.Gallery;

/// <summary>Lists everything that the gallery can show.</summary>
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
        var bundles = Corvane.AssetBundleManifestObject!.Bundles.Prepend(PackedBundle);
        // Templates for scenes come after those of the interface, because they are shown in a scene that takes the place of the home screen.
        foreach (var bundle in bundles.OrderBy(static bundle => !bundle.StartsWith(WindowFolder, StringComparison.Ordinal)))
        {
            if (bundle.EndsWith(TemplateEnding, StringComparison.Ordinal) && !windows.ContainsKey(bundle))
                all.AddRange(TemplateExhibit.In(bundle));
            else if (bundle == PackedBundle || bundle.StartsWith(AtlasFolder, StringComparison.Ordinal))
                all.AddRange(SpriteExhibit.In(bundle));
        }
    }

    public bool Knows(string name) => all.Exists(exhibit => IsNamed(exhibit, name) || IsIn(exhibit, name));

    /// <summary>Puts the exhibits on sheets. An exhibit that was asked for by its name, or that fills whole sheets, gets a sheet of its own. All others share a sheet with their folder.</summary>
    public IEnumerable<(Sheet Sheet, IEnumerable<Exhibit> Exhibits)> Arrange(IReadOnlyList<string> names)
    {
        var inFolders = all.Where(exhibit => names.Count == 0 && !exhibit.IsLong || names.Any(name => IsIn(exhibit, name)))
            .ToLookup(static exhibit => exhibit.IsLong);
        var named = all.Where(exhibit => names.Any(name => IsNamed(exhibit, name)));
        foreach (var large in named.Union(inFolders[true]).GroupBy(static exhibit => exhibit.Name))
            yield return (new Sheet(large.Key, large.First().Room), large);
        foreach (var folder in inFolders[false].GroupBy(static exhibit => exhibit.Folder.ToLowerInvariant()))
            yield return (new Sheet(folder.Key.Replace('/', '-'), Sheet.Small), folder);
    }

    private static string BundleOf(Type window) => $"{WindowFolder}{((BaseUI)Activator.CreateInstance(window)!).UIPath}{TemplateEnding}".ToLowerInvariant();

    private static bool IsNamed(Exhibit exhibit, string name) => exhibit.Name.Equals(name, StringComparison.OrdinalIgnoreCase);

    private static bool IsIn(Exhibit exhibit, string folder)
        => $"/{exhibit.Folder}/".Contains($"/{folder.Trim('/')}/", StringComparison.OrdinalIgnoreCase);
}

/*
 * Collects the exhibits once, in the constructor: windows found by their type, then fixed lists,
 * then templates and sprites from the bundles of the manifest. ArrangeOnSheets selects from that
 * list by name or folder and groups the result into sheets. HasExhibitOrFolder uses the same two
 * comparisons, so a name that it accepts also selects something there.
 */
using AssetBundles;

namespace Pavik.Gallery;

/// <summary>Lists everything that the gallery can show.</summary>
internal sealed class ExhibitCatalogue
{
    private const string TemplateExtension = ".prefab.strova3d";
    private const string PackedBundleName = "packed.strova3d";
    private const string WindowFolder = "ui/";
    private const string AtlasFolder = "uiatlas/";

    private readonly List<Exhibit> all = [];

    public ExhibitCatalogue()
    {
        // Keyed by bundle so that the loop below can skip templates already shown as windows. Two
        // windows with the same bundle name would make ToDictionary throw.
        var windows = Ferrox.Utility.AssemblyUtility.LoadGameAssembly().FindTypesDerivedFrom<BaseUI>().ToDictionary(GetBundleName);
        foreach (var (bundle, window) in windows)
            all.AddRange(WindowExamples.GetExamplesFor(window).Select(example => new WindowExhibit(bundle, example)));
        all.Add(new KitExhibit());
        all.Add(new ConsoleExhibit());
        all.AddRange(InterfacePartExhibit.All);
        all.AddRange(HomeExhibit.All);
        all.AddRange(GuideExhibit.All);
        all.AddRange(ShipExhibit.All);
        all.AddRange(WeaponExhibit.All);
        all.AddRange(TeamExhibit.All);
        all.AddRange(BossExhibit.All);
        all.AddRange(ActionExhibit.All);
        all.AddRange(MissionExhibit.All);
        all.AddRange(BattleExhibit.All);
        all.AddRange(DayExhibit.All);
        // The sort below is stable and puts false before true, so bundles under "ui/" come first
        // and each half keeps this order. "uiatlas/" doesn't begin with "ui/" and falls in the
        // second half.
        var bundles = Corvane.AssetBundleManifestObject!.BundleNames.Prepend(PackedBundleName);
        // Templates for scenes come after those of the interface, because they are shown in a scene that takes the place of the home screen.
        foreach (var bundle in bundles.OrderBy(static bundle => !bundle.StartsWith(WindowFolder, StringComparison.Ordinal)))
        {
            if (bundle.EndsWith(TemplateExtension, StringComparison.Ordinal) && !windows.ContainsKey(bundle))
                all.AddRange(TemplateExhibit.AllInBundle(bundle));
            else if (bundle == PackedBundleName || bundle.StartsWith(AtlasFolder, StringComparison.Ordinal))
                all.AddRange(SpriteExhibit.AllInBundle(bundle));
        }
    }

    public bool HasExhibitOrFolder(string name) => all.Exists(exhibit => IsNamed(exhibit, name) || IsInFolder(exhibit, name));

    /// <summary>
    /// Puts the exhibits on sheets. One that was asked for by its name, or that fills whole sheets, gets a sheet of its own.
    /// All others share a sheet with their folder.
    /// </summary>
    public IEnumerable<(Sheet Sheet, IEnumerable<Exhibit> Exhibits)> ArrangeOnSheets(IReadOnlyList<string> names)
    {
        // Without names, this takes all exhibits but those that fill whole sheets. With names, it
        // takes whatever lies in a named folder, large or not.
        var inFolders = all.Where(exhibit => names.Count == 0 && !exhibit.FillsWholeSheets || names.Any(name => IsInFolder(exhibit, name)))
            .ToLookup(static exhibit => exhibit.FillsWholeSheets);
        var named = all.Where(exhibit => names.Any(name => IsNamed(exhibit, name)));
        // Union keeps an exhibit that is both named and in a named folder from appearing twice
        // here. Exhibits with the same name share a sheet, whose picture size comes from the first
        // of them. A small exhibit that matches in both ways is also on its folder's sheet.
        foreach (var large in named.Union(inFolders[true]).GroupBy(static exhibit => exhibit.Name))
            yield return (new Sheet(large.Key, large.First().MaxPictureSize), large);
        foreach (var folder in inFolders[false].GroupBy(static exhibit => exhibit.Folder.ToLowerInvariant()))
            yield return (new Sheet(folder.Key.Replace('/', '-'), Sheet.SmallPictureSize), folder);
    }

    /// <summary>
    /// UIPath belongs to the instance, so each window type needs a constructor without parameters.
    /// The path "Shop/ShopUI" gives "ui/shop/shopui.prefab.strova3d"; lower case matters because
    /// the dictionary's keys are compared exactly with the manifest's names.
    /// </summary>
    private static string GetBundleName(Type window)
        => $"{WindowFolder}{((BaseUI)Activator.CreateInstance(window)!).UIPath}{TemplateExtension}".ToLowerInvariant();

    private static bool IsNamed(Exhibit exhibit, string name) => exhibit.Name.Equals(name, StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// The slashes on both sides let only whole folder names match: "missions" finds "Missions/3",
    /// but "miss" doesn't.
    /// </summary>
    private static bool IsInFolder(Exhibit exhibit, string folder)
        => $"/{exhibit.Folder}/".Contains($"/{folder.Trim('/')}/", StringComparison.OrdinalIgnoreCase);
}

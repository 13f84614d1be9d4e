/*
 * Walks the content folder and gathers a list of bundles with their assets, plus a list of
 * problems with marker files and project settings. Read drives it all: first the tree under
 * "bundles", then the one under "packed", and last the table of texts, which can join a bundle
 * that is already listed. Shared files are handed down the recursion, so the assets of a folder
 * can use those of the folders above it. A problem found here is recorded and the walk goes on, so
 * a caller has to look at Problems as well as Bundles.
 */
using System.Xml;
using System.Xml.Linq;

namespace Pavik.ContentBuilder;

/// <summary>
/// Finds everything that has to be built. In "bundles", each file becomes a bundle, or a whole folder if it has a marker file.
/// All files in "packed" become one bundle.
/// </summary>
internal sealed class SourceTree
{
    private const string MarkerFileName = "bundle.xml";
    private const string AtlasMarkerElement = "SpriteAtlas";
    private const string BundleMarkerElement = "Bundle";
    private const string WindowFolder = "UI";
    private const string ProjectSettingsPath = "files/ProjectSetting.json";

    private readonly List<ContentProblem> problems = [];

    public List<SourceBundle> Bundles { get; } = [];

    public IReadOnlyList<ContentProblem> Problems => problems;

    /// <summary>
    /// The content folder itself must exist, because its shared files are listed without a check.
    /// "bundles" and "packed" may both be missing.
    /// </summary>
    public static SourceTree Read(string contentFolder)
    {
        var tree = new SourceTree();
        var shared = FindSharedFiles(contentFolder, "");
        tree.ReadBundles(Path.Combine(contentFolder, "bundles"), "", shared);
        var packed = new List<SourceAsset>();
        tree.CollectAssets(Path.Combine(contentFolder, "packed"), "", shared, packed);
        // Added even if no asset was found, so the list has a packed bundle in every case.
        tree.Bundles.Add(new SourceBundle(AssetStore.PackedBundleName, packed));
        // Has to come last, because it searches the bundles found so far for the one that the text
        // table belongs to.
        tree.AddTextTable(contentFolder);
        return tree;
    }

    private static string JoinPath(string path, string name) => path.Length == 0 ? name : $"{path}/{name}";

    private static List<SourceFile> FindSharedFiles(string folder, string path) => [.. FindAllFiles(folder, path).Where(ImporterRegistry.IsSharedFile)];

    private static IEnumerable<SourceFile> FindContentFiles(string folder, string path) => FindAllFiles(folder, path).Where(IsContentFile);

    /// <summary>
    /// Translation files are left out here because AddTextTable gathers them on its own, and shared
    /// files because they reach assets through the shared list.
    /// </summary>
    private static bool IsContentFile(SourceFile file) => file.Name[0] != '.'
        && file.Name != MarkerFileName
        && !file.Name.EndsWith(".md")
        && !file.Name.EndsWith(TranslationFileParser.FileExtension)
        && !ImporterRegistry.IsSharedFile(file);

    /// <summary>
    /// Sorted by ordinal comparison, so the order of bundles and assets depends neither on the file
    /// system nor on the culture. Subfolders are left to the callers.
    /// </summary>
    private static IEnumerable<SourceFile> FindAllFiles(string folder, string path)
        => Directory.EnumerateFiles(folder).Order(StringComparer.Ordinal).Select(file => new SourceFile(file, JoinPath(path, Path.GetFileName(file))));

    private static IEnumerable<(string Folder, string Path)> FindSubfolders(string folder, string path)
        => Directory.EnumerateDirectories(folder).Order(StringComparer.Ordinal).Select(inner => (inner, JoinPath(path, Path.GetFileName(inner))));

    private static SourceAsset CreateAsset(SourceFile file, List<SourceFile> shared)
    {
        var (importer, path) = ImporterRegistry.FindImporter(file);
        // The importer picks from the shared files only those that it uses. A window's path loses
        // its middle folders: "UI/Main/Shop/Offer" becomes "UI/Main/Offer", while a path of three
        // parts stays as it is.
        return new SourceAsset(RemoveFeatureFolders(path), importer, file, shared.FindAll(importer.IsSharedFile));
    }

    // Battles load the drawing as an atlas. Its name has only the last folder and the file's name, such as "Bosses/Foreman".
    private static SourceBundle CreateBattleDrawingBundle(SourceAsset drawing)
    {
        // Needs a path of at least two parts, since the range starts at the second from the end.
        var path = AssetKinds.Atlas.Folder + string.Join('/', drawing.Path.Split('/')[^2..]);
        // Kind and BundleName are calculated from the importer and the path, so replacing these
        // two is enough to get a different bundle from the same file.
        var battleDrawing = drawing with { Path = path, Importer = ImporterRegistry.BattleDrawing };
        return new SourceBundle(battleDrawing.BundleName, [battleDrawing]);
    }

    // The game finds a window's template by the last part of the window's namespace and the name of its class,
    // so folders that only sort the templates, such as "Shop", are left out of the path.
    private static string RemoveFeatureFolders(string path)
        => path.Split('/') is [WindowFolder, var place, .., var name] parts && parts.Length > 3 ? $"{WindowFolder}/{place}/{name}" : path;

    // Drawings in folders inside the atlas folder belong to the same atlas. These folders only sort the files.
    private static SourceAsset CreateAtlasAsset(string folder, string path, SourceFile marker, List<SourceFile> shared)
    {
        // FindAll returns a new list, so the additions below don't leak into the caller's. It
        // already has the shared files of the atlas folder itself, which is why CollectFiles adds
        // only those of subfolders.
        var parts = shared.FindAll(VectorDrawing.IsSharedFile);
        CollectFiles(folder, path);
        return new SourceAsset(path, ImporterRegistry.Atlas, marker, parts);

        void CollectFiles(string from, string at)
        {
            // One drawing can give several entries here, one for each of its words.
            parts.AddRange(FindContentFiles(from, at).SelectMany(VectorDrawing.GetWordVariants));
            foreach (var inner in FindSubfolders(from, at))
            {
                parts.AddRange(FindSharedFiles(inner.Folder, inner.Path).Where(VectorDrawing.IsSharedFile));
                CollectFiles(inner.Folder, inner.Path);
            }
        }
    }

    private void ReadBundles(string folder, string path, List<SourceFile> shared)
    {
        if (!Directory.Exists(folder))
            return;
        // A marked folder becomes one bundle with everything below it, so the walk does not go
        // deeper on its own.
        if (ReadMarker(folder, path) is { } marker)
        {
            var assets = new List<SourceAsset>();
            // The shared files of this folder are not added before this call, because
            // CollectAssets adds them itself and they would be listed twice.
            CollectAssets(folder, path, shared, assets);
            // With an atlas marker, CollectAssets returns a single asset, which names the bundle.
            // Otherwise the folder does: "UI/Shop" gives "ui/shop" and the extension.
            var name = marker.Root.Name == AtlasMarkerElement ? assets[0].BundleName : (path + AssetKinds.BundleExtension).ToLowerInvariant();
            Bundles.Add(new SourceBundle(name, assets)
            {
                IsVariant = marker.Root.Attribute(nameof(SourceBundle.IsVariant))?.Value == "true",
            });
            return;
        }

        // Builds a new list in place of extending the old one, so folders side by side don't see
        // each other's shared files.
        shared = [.. shared, .. FindSharedFiles(folder, path)];
        foreach (var file in FindContentFiles(folder, path))
        {
            var asset = CreateAsset(file, shared);
            Bundles.Add(new SourceBundle(asset.BundleName, [asset]));
            if (VectorDrawing.IsShownInBattles(file))
                Bundles.Add(CreateBattleDrawingBundle(asset));
        }

        foreach (var inner in FindSubfolders(folder, path))
            ReadBundles(inner.Folder, inner.Path, shared);
    }

    private void CollectAssets(string folder, string path, List<SourceFile> shared, List<SourceAsset> found)
    {
        if (!Directory.Exists(folder))
            return;
        shared = [.. shared, .. FindSharedFiles(folder, path)];
        // Only an atlas marker matters at this point. A folder with the other marker is collected
        // like a plain one.
        if (ReadMarker(folder, path) is { Root.Name.LocalName: AtlasMarkerElement } marker)
        {
            found.Add(CreateAtlasAsset(folder, path, marker.File, shared));
            return;
        }

        // Files come before subfolders, which decides the first and therefore main asset of a
        // bundle.
        found.AddRange(FindContentFiles(folder, path).Select(file => CreateAsset(file, shared)));
        foreach (var inner in FindSubfolders(folder, path))
            CollectAssets(inner.Folder, inner.Path, shared, found);
    }

    // Joins the texts of all windows and tables in one more table, beside the tables of the framework.
    private void AddTextTable(string contentFolder)
    {
        // Paths are relative to "bundles" or "packed", and sorting the joined list by them mixes
        // the texts of both.
        var texts = new[] { "bundles", "packed" }.Select(folder => Path.Combine(contentFolder, folder)).Where(Directory.Exists)
            .SelectMany(static folder => Directory.EnumerateFiles(folder, "*" + TranslationFileParser.FileExtension, SearchOption.AllDirectories)
                .Select(file => new SourceFile(file, Path.GetRelativePath(folder, file).Replace('\\', '/'))))
            .OrderBy(static file => file.Path, StringComparer.Ordinal).ToList();
        // Without texts there is no table, and the project settings are not required either.
        if (texts.Count == 0)
            return;
        var project = new SourceFile(Path.Combine(contentFolder, ProjectSettingsPath), ProjectSettingsPath);
        if (!File.Exists(project.FullPath))
        {
            problems.Add(new ContentProblem(ProjectSettingsPath, 1, "this file is missing; it lists the languages in which the game needs its texts"));
            return;
        }

        var table = new SourceAsset(TextTable.Path, new TextTableImporter(), project, texts);
        var index = Bundles.FindIndex(static bundle => bundle.Name == TextTable.BundleName);
        // The table goes to the end of an existing bundle, so that bundle keeps its main asset.
        if (index < 0)
            Bundles.Add(new SourceBundle(TextTable.BundleName, [table]));
        else
            Bundles[index] = Bundles[index] with { Assets = [.. Bundles[index].Assets, table] };
    }

    /// <summary>
    /// Null means only that the folder has no marker. A marker that is broken or has the wrong root
    /// is recorded as a problem and still gives a result, with a guessed root.
    /// </summary>
    private (SourceFile File, XElement Root)? ReadMarker(string folder, string path)
    {
        var file = new SourceFile(Path.Combine(folder, MarkerFileName), JoinPath(path, MarkerFileName));
        if (!File.Exists(file.FullPath))
            return null;
        try
        {
            var root = XDocument.Load(file.FullPath).Root!;
            if (root.Name.LocalName is AtlasMarkerElement or BundleMarkerElement)
                return (file, root);
            problems.Add(new ContentProblem(file.Path, 1, $"<{root.Name}> should be <{AtlasMarkerElement}> or <{BundleMarkerElement}>"));
        }
        catch (XmlException failure)
        {
            problems.Add(new ContentProblem(file.Path, failure.LineNumber, failure.Message));
        }

        // Guesses the folder's kind, so that references to its assets are not reported as mistakes, too.
        var hasDrawings = Directory.EnumerateFiles(folder, "*.svg", SearchOption.AllDirectories).Any();
        // The guessed root has no attributes, so the bundle does not count as a variant.
        return (file, new XElement(hasDrawings ? AtlasMarkerElement : BundleMarkerElement));
    }
}

using System.Xml;
using System.Xml.Linq;

namespace Pavik.ContentBuilder;

/// <summary>Finds everything that has to be built. In the folder "bundles", each file becomes a bundle, or a whole folder if it has a marker file. All files in "packed" become one bundle.</summary>
internal sealed class SourceTree
{
    private const string Marker = "bundle.xml";
    private const string AtlasMarker = "SpriteAtlas";
    private const string BundleMarker = "Bundle";
    private const string WindowFolder = "UI";
    private const string ProjectFile = "files/ProjectSetting.json";

    private readonly List<ContentProblem> problems = [];

    public List<SourceBundle> Bundles { get; } = [];

    public IReadOnlyList<ContentProblem> Problems => problems;

    public static SourceTree Read(string contentFolder)
    {
        var tree = new SourceTree();
        var shared = SharedIn(contentFolder, "");
        tree.ReadBundles(Path.Combine(contentFolder, "bundles"), "", shared);
        var packed = new List<SourceAsset>();
        tree.ReadAssets(Path.Combine(contentFolder, "packed"), "", shared, packed);
        tree.Bundles.Add(new SourceBundle(AssetStore.PackedBundle, packed));
        tree.JoinTexts(contentFolder);
        return tree;
    }

    private static string Join(string path, string name) => path.Length == 0 ? name : $"{path}/{name}";

    private static List<SourceFile> SharedIn(string folder, string path) => [.. AllIn(folder, path).Where(Importers.IsShared)];

    private static IEnumerable<SourceFile> FilesIn(string folder, string path) => AllIn(folder, path).Where(IsContent);

    private static bool IsContent(SourceFile file) => file.Name[0] != '.'
        && file.Name != Marker
        && !file.Name.EndsWith(".md")
        && !file.Name.EndsWith(TextFile.Ending)
        && !Importers.IsShared(file);

    private static IEnumerable<SourceFile> AllIn(string folder, string path)
        => Directory.EnumerateFiles(folder).Order(StringComparer.Ordinal).Select(file => new SourceFile(file, Join(path, Path.GetFileName(file))));

    private static IEnumerable<(string Folder, string Path)> FoldersIn(string folder, string path)
        => Directory.EnumerateDirectories(folder).Order(StringComparer.Ordinal).Select(inner => (inner, Join(path, Path.GetFileName(inner))));

    private static SourceAsset AssetOf(SourceFile file, List<SourceFile> shared)
    {
        var (importer, path) = Importers.For(file);
        return new SourceAsset(WithoutFeature(path), importer, file, shared.FindAll(importer.IsShared));
    }

    // Battles load the drawing as an atlas. Its name has only the last folder and the file's name, such as "Bosses/Foreman".
    private static SourceBundle FighterOf(SourceAsset drawing)
    {
        var fighter = drawing with { Path = AssetKinds.Atlas.Folder + string.Join('/', drawing.Path.Split('/')[^2..]), Importer = Importers.Fighter };
        return new SourceBundle(fighter.BundleName, [fighter]);
    }

    // The game finds a window's template by the last part of the window's namespace and the name of its class. So folders such as "Shop", which only sort the templates, are left out of the path.
    private static string WithoutFeature(string path)
        => path.Split('/') is [WindowFolder, var place, .., var name] parts && parts.Length > 3 ? $"{WindowFolder}/{place}/{name}" : path;

    // Drawings in folders inside the atlas folder belong to the same atlas. These folders only sort the files.
    private static SourceAsset AtlasOf(string folder, string path, SourceFile marker, List<SourceFile> shared)
    {
        var parts = shared.FindAll(VectorDrawing.IsShared);
        Collect(folder, path);
        return new SourceAsset(path, Importers.Atlas, marker, parts);

        void Collect(string from, string at)
        {
            parts.AddRange(FilesIn(from, at).SelectMany(VectorDrawing.ForEachWord));
            foreach (var inner in FoldersIn(from, at))
            {
                parts.AddRange(SharedIn(inner.Folder, inner.Path).Where(VectorDrawing.IsShared));
                Collect(inner.Folder, inner.Path);
            }
        }
    }

    private void ReadBundles(string folder, string path, List<SourceFile> shared)
    {
        if (!Directory.Exists(folder))
            return;
        if (MarkerOf(folder, path) is { } marker)
        {
            var assets = new List<SourceAsset>();
            ReadAssets(folder, path, shared, assets);
            var name = marker.Root.Name == AtlasMarker ? assets[0].BundleName : (path + AssetKinds.BundleEnding).ToLowerInvariant();
            Bundles.Add(new SourceBundle(name, assets)
            {
                IsVariant = marker.Root.Attribute(nameof(SourceBundle.IsVariant))?.Value == "true",
            });
            return;
        }

        shared = [.. shared, .. SharedIn(folder, path)];
        foreach (var file in FilesIn(folder, path))
        {
            var asset = AssetOf(file, shared);
            Bundles.Add(new SourceBundle(asset.BundleName, [asset]));
            if (VectorDrawing.Fights(file))
                Bundles.Add(FighterOf(asset));
        }

        foreach (var inner in FoldersIn(folder, path))
            ReadBundles(inner.Folder, inner.Path, shared);
    }

    private void ReadAssets(string folder, string path, List<SourceFile> shared, List<SourceAsset> found)
    {
        if (!Directory.Exists(folder))
            return;
        shared = [.. shared, .. SharedIn(folder, path)];
        if (MarkerOf(folder, path) is { Root.Name.LocalName: AtlasMarker } marker)
        {
            found.Add(AtlasOf(folder, path, marker.File, shared));
            return;
        }

        found.AddRange(FilesIn(folder, path).Select(file => AssetOf(file, shared)));
        foreach (var inner in FoldersIn(folder, path))
            ReadAssets(inner.Folder, inner.Path, shared, found);
    }

    // Joins the texts of all windows and tables in one more table, beside the tables of the framework.
    private void JoinTexts(string contentFolder)
    {
        var texts = new[] { "bundles", "packed" }.Select(folder => Path.Combine(contentFolder, folder)).Where(Directory.Exists)
            .SelectMany(static folder => Directory.EnumerateFiles(folder, "*" + TextFile.Ending, SearchOption.AllDirectories)
                .Select(file => new SourceFile(file, Path.GetRelativePath(folder, file).Replace('\\', '/'))))
            .OrderBy(static file => file.Path, StringComparer.Ordinal).ToList();
        if (texts.Count == 0)
            return;
        var project = new SourceFile(Path.Combine(contentFolder, ProjectFile), ProjectFile);
        if (!File.Exists(project.FullPath))
        {
            problems.Add(new ContentProblem(ProjectFile, 1, "this file is missing; it lists the languages in which the game needs its texts"));
            return;
        }

        var table = new SourceAsset(TextTable.Path, new TextTableImporter(), project, texts);
        var index = Bundles.FindIndex(static bundle => bundle.Name == TextTable.Bundle);
        if (index < 0)
            Bundles.Add(new SourceBundle(TextTable.Bundle, [table]));
        else
            Bundles[index] = Bundles[index] with { Assets = [.. Bundles[index].Assets, table] };
    }

    private (SourceFile File, XElement Root)? MarkerOf(string folder, string path)
    {
        var file = new SourceFile(Path.Combine(folder, Marker), Join(path, Marker));
        if (!File.Exists(file.FullPath))
            return null;
        try
        {
            var root = XDocument.Load(file.FullPath).Root!;
            if (root.Name.LocalName is AtlasMarker or BundleMarker)
                return (file, root);
            problems.Add(new ContentProblem(file.Path, 1, $"<{root.Name}> should be <{AtlasMarker}> or <{BundleMarker}>"));
        }
        catch (XmlException failure)
        {
            problems.Add(new ContentProblem(file.Path, failure.LineNumber, failure.Message));
        }

        // Guesses the folder's kind, so that references to its assets are not reported as mistakes, too.
        var hasDrawings = Directory.EnumerateFiles(folder, "*.svg", SearchOption.AllDirectories).Any();
        return (file, new XElement(hasDrawings ? AtlasMarker : BundleMarker));
    }
}

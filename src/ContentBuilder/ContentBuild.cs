using System.Collections.Concurrent;
using System.Text;
using System.Xml.Linq;

namespace Pavik.ContentBuilder;

/// <summary>A build of the content. It finds what has changed, checks all content, and writes the changed bundles and the lists of bundles.</summary>
/// <param name="seed">The key of the bundles; empty to store them as they are.</param>
public sealed class ContentBuild(string contentFolder, BuildOutputFolder built, Action<string> write, string seed = "")
{
    private const string SpriteDirectoryPath = "data/spriteconfig/SpriteDirectory.txt";

    private readonly string bundleFolder = built.GetPath(AssetStore.BundleFolder);
    private readonly BuildRecord previousBuild = BuildRecord.Read(built);
    private readonly BuildRecord currentBuild = new();
    private readonly List<ContentProblem> problems = [];

    /// <summary>Runs the build. Returns false if there were mistakes. Each of them has been written as one line.</summary>
    public bool Run()
    {
        if (!Directory.Exists(contentFolder))
        {
            write($"{contentFolder}: error: there is no such folder");
            return false;
        }

        var tree = SourceTree.Read(contentFolder);
        problems.AddRange(tree.Problems);
        var assetSums = tree.Bundles.SelectMany(bundle => bundle.Assets).AsParallel().Select(asset => (asset, ContentChecksum.Of(asset))).ToDictionary();
        var sums = tree.Bundles.ConvertAll(bundle => ContentChecksum.Of(bundle.Assets.Select(asset => assetSums[asset]), seed));
        var checkedSum = ContentChecksum.OfWholeContent(sums);
        if (previousBuild.LastValidChecksum == checkedSum && previousBuild.Bundles.All(bundle => File.Exists(GetBundlePath(bundle.Name))))
            return true;

        var cache = new AssetCache(built, assetSums);
        ValidateAndCreateManifest(tree.Bundles, cache, out var manifest);

        // Each thread takes one bundle at a time, because a piece of music takes as long as hundreds of templates.
        var bundles = tree.Bundles.Zip(sums).DistinctBy(static pair => pair.First.Name);
        var oneByOne = Partitioner.Create(bundles, EnumerablePartitionerOptions.NoBuffering);

        // A bundle waits for the threads that make its assets. If more bundles than cores were built at a time, all threads could end up waiting.
        var sideBySide = new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount };
        Parallel.ForEach(oneByOne, sideBySide, pair => BuildBundle(pair.First, pair.Second, cache));
        WriteBundle(BundleManifest.BundleName, BundleManifest.AssetName, AssetKinds.Data, manifest);
        var directoryBundle = new AssetAddress(AssetKinds.Text, SpriteDirectoryPath, "").BundleName;
        WriteBundle(directoryBundle, "SpriteDirectory", AssetKinds.Text, SpriteDirectory.Build(tree.Bundles, Report));
        cache.DeleteStaleAssets();
        Finish(checkedSum);
        return problems.Count == 0;
    }

    private void ValidateAndCreateManifest(IReadOnlyList<SourceBundle> bundles, AssetCache cache, out byte[] manifest)
    {
        var index = new ContentIndex(bundles, Report);
        var table = bundles.SelectMany(bundle => bundle.Assets).FirstOrDefault(asset => asset.Importer is TextTableImporter);
        var texts = table is null ? new TextTable() : new TextTable(table, Report);
        using var check = new ContentValidator(bundles, index, texts, Report);
        check.Validate();
        new TableValidator(bundles, index, texts, cache, Report).Validate();
        var dependencies = bundles.Where(bundle => !bundle.HoldsPackedAssets).Select(bundle => new XElement(
            "Bundles",
            new XAttribute(nameof(BundleDependencies.Name), bundle.Name),
            new XAttribute(nameof(BundleDependencies.IsVariant), bundle.IsVariant),
            new XAttribute(nameof(BundleDependencies.Needs), string.Join(';', check.GetDependencies(bundle)))));
        manifest = Encoding.UTF8.GetBytes(new XElement(nameof(BundleManifest), dependencies).ToString());
    }

    private void BuildBundle(SourceBundle bundle, string sourceSum, AssetCache cache)
    {
        if (previousBuild.Find(bundle.Name) is { } old && old.SourceChecksum == sourceSum && File.Exists(GetBundlePath(bundle.Name)))
        {
            currentBuild.Add(old);
            return;
        }

        try
        {
            var assets = bundle.Assets.AsParallel().AsOrdered().Select(asset
                => (bundle.HoldsPackedAssets ? asset.PackedName : asset.Name, asset.Kind, asset.File.Path, Import(asset))).ToList();
            WriteBundle(bundle.Name, sourceSum, BundleSerializer.Write(bundle.Name, assets));
        }
        catch (Exception failure)
        {
            // Assets and the drawings of an atlas are made in parallel, so their mistakes arrive together in one AggregateException.
            var causes = failure is AggregateException several ? several.Flatten().InnerExceptions : [failure];
            foreach (var cause in causes)
                Report((cause as ContentException)?.Problem ?? new ContentProblem(bundle.Assets[0].File.Path, 1, cause.Message));
        }

        // A change to one asset rebuilds its whole bundle, so the slow assets of shared bundles are cached.
        byte[] Import(SourceAsset asset) => bundle.Assets.Count > 1 && (asset.Kind == AssetKinds.Sound || asset.Kind == AssetKinds.Atlas)
            ? cache.GetOrCreate(asset, () => asset.Importer.Import(asset))
            : asset.Importer.Import(asset);
    }

    private void WriteBundle(string bundle, string asset, AssetKind kind, byte[] bytes)
        => WriteBundle(bundle, ContentChecksum.Of(bytes), BundleSerializer.Write(bundle, [(asset, kind, asset, bytes)]));

    private void WriteBundle(string bundle, string sourceSum, byte[] bytes)
    {
        if (seed.Length > 0)
            bytes = FileCryptoHelper.EncryptAssetBundle(bundle, bytes, seed);
        built.WriteFile(GetBundlePath(bundle), bytes);
        currentBuild.Add(new BuiltBundle(bundle, sourceSum, ContentChecksum.Of(bytes), bytes.Length));
    }

    private void Finish(string checkedSum)
    {
        foreach (var old in previousBuild.Bundles)
            if (currentBuild.Find(old.Name) is null)
                File.Delete(GetBundlePath(old.Name));
        built.WriteFile(GetBundlePath(AppSetting.ABFiles), BundleListWriter.Serialize(currentBuild.Bundles, seed));
        currentBuild.LastValidChecksum = problems.Count == 0 ? checkedSum : "";
        currentBuild.Write(built);
        foreach (var problem in problems.Distinct().OrderBy(problem => problem.File, StringComparer.Ordinal).ThenBy(problem => problem.Line))
            write($"{FindSourcePath(problem.File)}{(problem.Line > 0 ? $"({problem.Line})" : "")}: error: {problem.Text}");
    }

    private string GetBundlePath(string bundle) => Path.Combine(bundleFolder, bundle);

    private string FindSourcePath(string file) => new[] { "bundles", "packed", "" }
        .Select(folder => Path.GetFullPath(Path.Combine(contentFolder, folder, file)))
        .FirstOrDefault(File.Exists, file);

    private void Report(ContentProblem problem)
    {
        lock (problems)
            problems.Add(problem);
    }
}

/*
 * Checks content by really making it, in two steps. The constructor imports and prepares the
 * handwritten XML assets in parallel; Validate then creates them one after another, and a
 * reference leads from GetOrCreateAsset through LoadReference back to GetOrCreateAsset. Logged
 * warnings and errors, and exceptions thrown during creation, reach the report callback as
 * problems. GetDependencies reads only the prepared assets, so it does not need Validate to have
 * run.
 */
namespace Pavik.ContentBuilder;

/// <summary>Loads every template, scene, material and data asset once, in the same way as the game, so that mistakes are found during the build.</summary>
internal sealed class ContentValidator : IDisposable
{
    // The file that this thread is reading; warnings and errors that are logged meanwhile are mistakes in this file.
    [ThreadStatic] private static SourceFile? currentFile;

    private readonly Runtime runtime = new();
    private readonly ContentIndex index;
    private readonly Action<ContentProblem> report;
    private readonly Dictionary<SourceAsset, PreparedAsset> preparedAssets;
    /// <summary>
    /// Filled without a lock, so only one thread at a time may create assets.
    /// </summary>
    private readonly Dictionary<SourceAsset, object?> createdAssets = [];
    private readonly Dictionary<Type, object> placeholdersByType;
    private readonly TemplateValidator templateValidator;

    public ContentValidator(IReadOnlyList<SourceBundle> bundles, ContentIndex index, TextTable texts, Action<ContentProblem> report)
    {
        templateValidator = new TemplateValidator(texts, ReadPackedTextKeys(bundles), report);
        this.index = index;
        this.report = report;
        // Attached before the parallel preparation below, so that messages logged during it are
        // caught too.
        Log.Written += OnLogWritten;
        var texture = new Texture("", 1, 1);
        placeholdersByType = new()
        {
            [typeof(Texture)] = texture,
            [typeof(Sprite)] = new Sprite("", texture, new Rect(0, 0, 1, 1)),
            [typeof(SpriteAtlas)] = new SpriteAtlas("", []),
            [typeof(AudioClip)] = new AudioClip("", [], 1, 1),
            [typeof(TextAsset)] = new TextAsset("", []),
        };
        // PrepareAsset runs on several threads, so report has to bear calls from them at the same
        // time. LoadReference reads the finished dictionary, so references can be resolved only
        // after this statement.
        preparedAssets = bundles.SelectMany(bundle => bundle.Assets.Select(asset => (Bundle: bundle, Asset: asset)))
            .Where(entry => entry.Asset.IsHandwrittenXml)
            .AsParallel()
            .Select(entry => (entry.Asset, Prepared: PrepareAsset(entry.Bundle, entry.Asset)))
            .ToDictionary(entry => entry.Asset, entry => entry.Prepared);
    }

    public void Validate()
    {
        // Sorted, because the dictionary was filled from a parallel query and gives no dependable
        // order. An asset that an earlier one referred to already exists and is not made again.
        foreach (var asset in preparedAssets.Keys.OrderBy(asset => asset.File.Path, StringComparer.Ordinal))
            GetOrCreateAsset(asset);
    }

    /// <summary>The other bundles to which the assets of this bundle refer, each once.</summary>
    public string[] GetDependencies(SourceBundle bundle) =>
    [
        .. bundle.Assets.Where(preparedAssets.ContainsKey)
            .SelectMany(asset => preparedAssets[asset].References)
            .Select(reference => index.Find(AssetAddress.Create(reference.Type, reference.Path))?.Bundle)
            .Where(needed => needed is not null && needed != bundle && !needed.HoldsPackedAssets)
            .Select(needed => needed!.Name)
            .Distinct(),
    ];

    public void Dispose()
    {
        // The event would otherwise keep this object alive and go on calling it.
        Log.Written -= OnLogWritten;
        runtime.Dispose();
    }

    // The keys of the texts that the framework can show before any bundle is loaded.
    private static HashSet<string>? ReadPackedTextKeys(IEnumerable<SourceBundle> bundles)
    {
        var assets = bundles.Where(bundle => bundle.HoldsPackedAssets).SelectMany(bundle => bundle.Assets);
        var table = assets.FirstOrDefault(asset => asset.Name == nameof(FXLanguageConfig));
        try
        {
            // Without a table the set is empty, whereas null means that the table could not be
            // read.
            return [.. table?.File.ReadJson().EnumerateArray().Select(text => text.GetProperty(nameof(FXLanguageConfig.id)).GetString()!) ?? []];
        }
        catch (ContentException)
        {
            // Not reported here, because TableValidator reports what is wrong with the table.
            return null;
        }
    }

    private PreparedAsset PrepareAsset(SourceBundle bundle, SourceAsset asset) => RunWithCurrentFile(asset, () =>
    {
        var bytes = new AssetByteReader(asset.Importer.Import(asset));
        return asset.Kind.Prepare(new AssetLoadContext(asset.Name, asset.File.Path, bytes, reference => LoadReference(bundle, reference), report)
        {
            InspectObject = (made, line) => templateValidator.Inspect(made, asset.File, line),
        });
    });

    private T RunWithCurrentFile<T>(SourceAsset asset, Func<T> read)
    {
        // Calls nest when an asset loads another. If a template loads a material, messages belong
        // to the material until it is made, and then to the template again.
        var outer = currentFile;
        currentFile = asset.File;
        try
        {
            return read();
        }
        finally
        {
            currentFile = outer;
        }
    }

    private void OnLogWritten(string text, string stack, LogLevel level)
    {
        if (currentFile is not null && level != LogLevel.Info)
            report(new ContentProblem(currentFile.Path, 1, text));
    }

    private object? LoadReference(SourceBundle user, AssetReference reference)
    {
        var address = AssetAddress.Create(reference.Type, reference.Path);
        // An asset in a packed bundle finds only assets in packed bundles; others count as
        // missing.
        if (index.Find(address) is not { } found || (user.HoldsPackedAssets && !found.Bundle.HoldsPackedAssets))
            return null;
        // Handwritten assets are really created. For others a tiny placeholder of the requested
        // type is enough, and a type without one gives null.
        return preparedAssets.ContainsKey(found.Asset)
            ? AssetStore.ConvertAsset(reference.Type, GetOrCreateAsset(found.Asset))
            : placeholdersByType.GetValueOrDefault(reference.Type);
    }

    private object? GetOrCreateAsset(SourceAsset asset)
    {
        // The known value can be null: the asset is still being made, or it failed. A failure is
        // therefore reported once, however many assets refer to it.
        if (createdAssets.TryGetValue(asset, out var known))
            return known;

        // Null until the asset is made, so that a circular reference finds nothing instead of never ending.
        createdAssets[asset] = null;
        try
        {
            return createdAssets[asset] = RunWithCurrentFile(asset, () =>
            {
                // Root objects are made in here, so that their messages and exceptions also count
                // for the scene's file.
                var result = preparedAssets[asset].Create();
                (result as SceneTemplate)?.CreateRootObjects();
                return result;
            });
        }
        catch (Exception failure)
        {
            report(new ContentProblem(asset.File.Path, 1, $"{failure.GetType().Name}: {failure.Message}"));
            return null;
        }
    }
}

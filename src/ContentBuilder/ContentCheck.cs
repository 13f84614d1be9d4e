namespace Pavik.ContentBuilder;

/// <summary>Loads every template, scene, material and data asset once, in the same way as the game, so that mistakes are found during the build.</summary>
internal sealed class ContentCheck : IDisposable
{
    // The file that this thread is reading; warnings and errors that are logged meanwhile are mistakes in this file.
    [ThreadStatic] private static SourceFile? reading;

    private readonly Runtime runtime = new();
    private readonly ContentIndex index;
    private readonly Action<ContentProblem> report;
    private readonly Dictionary<SourceAsset, PreparedAsset> prepared;
    private readonly Dictionary<SourceAsset, object?> made = [];
    private readonly Dictionary<Type, object> standIns;
    private readonly TemplateCheck templates;

    public ContentCheck(IReadOnlyList<SourceBundle> bundles, ContentIndex index, TextTable texts, Action<ContentProblem> report)
    {
        templates = new TemplateCheck(texts, ReadPackedTexts(bundles), report);
        this.index = index;
        this.report = report;
        Log.Written += ReportLogged;
        var texture = new Texture("", 1, 1);
        standIns = new()
        {
            [typeof(Texture)] = texture,
            [typeof(Sprite)] = new Sprite("", texture, new Rect(0, 0, 1, 1)),
            [typeof(SpriteAtlas)] = new SpriteAtlas("", []),
            [typeof(AudioClip)] = new AudioClip("", [], 1, 1),
            [typeof(TextAsset)] = new TextAsset("", []),
        };
        prepared = bundles.SelectMany(bundle => bundle.Assets.Select(asset => (Bundle: bundle, Asset: asset)))
            .Where(entry => entry.Asset.IsWritten)
            .AsParallel()
            .Select(entry => (entry.Asset, Prepared: Prepare(entry.Bundle, entry.Asset)))
            .ToDictionary(entry => entry.Asset, entry => entry.Prepared);
    }

    public void Run()
    {
        foreach (var asset in prepared.Keys.OrderBy(asset => asset.File.Path, StringComparer.Ordinal))
            Make(asset);
    }

    /// <summary>The other bundles to which the assets of this bundle refer, each once.</summary>
    public string[] NeedsOf(SourceBundle bundle) =>
    [
        .. bundle.Assets.Where(prepared.ContainsKey)
            .SelectMany(asset => prepared[asset].References)
            .Select(reference => index.Find(AssetAddress.Of(reference.Type, reference.Path))?.Bundle)
            .Where(needed => needed is not null && needed != bundle && !needed.IsPacked)
            .Select(needed => needed!.Name)
            .Distinct(),
    ];

    public void Dispose()
    {
        Log.Written -= ReportLogged;
        runtime.Dispose();
    }

    // The keys of the texts that the framework can show before any bundle is loaded.
    private static HashSet<string>? ReadPackedTexts(IEnumerable<SourceBundle> bundles)
    {
        var assets = bundles.Where(bundle => bundle.IsPacked).SelectMany(bundle => bundle.Assets);
        var table = assets.FirstOrDefault(asset => asset.Name == nameof(FXLanguageConfig));
        try
        {
            return [.. table?.File.ReadJson().EnumerateArray().Select(text => text.GetProperty(nameof(FXLanguageConfig.id)).GetString()!) ?? []];
        }
        catch (ContentException)
        {
            // Not reported here, because TableCheck reports what is wrong with the table.
            return null;
        }
    }

    private PreparedAsset Prepare(SourceBundle bundle, SourceAsset asset) => Reading(asset, () =>
    {
        var bytes = new AssetBytes(asset.Importer.Import(asset));
        return asset.Kind.Prepare(new AssetData(asset.Name, asset.File.Path, bytes, reference => Load(bundle, reference), report)
        {
            Inspect = (made, line) => templates.Inspect(made, asset.File, line),
        });
    });

    private T Reading<T>(SourceAsset asset, Func<T> read)
    {
        var outer = reading;
        reading = asset.File;
        try
        {
            return read();
        }
        finally
        {
            reading = outer;
        }
    }

    private void ReportLogged(string text, string stack, LogLevel level)
    {
        if (reading is not null && level != LogLevel.Info)
            report(new ContentProblem(reading.Path, 1, text));
    }

    private object? Load(SourceBundle user, AssetReference reference)
    {
        var address = AssetAddress.Of(reference.Type, reference.Path);
        if (index.Find(address) is not { } found || (user.IsPacked && !found.Bundle.IsPacked))
            return null;
        return prepared.ContainsKey(found.Asset)
            ? AssetStore.As(reference.Type, Make(found.Asset))
            : standIns.GetValueOrDefault(reference.Type);
    }

    private object? Make(SourceAsset asset)
    {
        if (made.TryGetValue(asset, out var known))
            return known;

        // Null until the asset is made, so that a circular reference finds nothing instead of never ending.
        made[asset] = null;
        try
        {
            return made[asset] = Reading(asset, () =>
            {
                var result = prepared[asset].Make();
                (result as SceneTemplate)?.MakeRoots();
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

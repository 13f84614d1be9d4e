namespace Pavik.Engine;

/// <summary>A file of built content: one asset, or a few that belong together.</summary>
/// <remarks>What its assets need from other bundles is taken from those that are open, or else the engine opens them from the content folder.</remarks>
public sealed class Bundle
{
    /// <summary>The number of meaningless bytes that builds for players may put before each bundle.</summary>
    public const int LeadingPaddingLength = 512;

    private readonly AssetStore store;
    private readonly ILookup<string, BundleEntry> entriesByName;

    internal Bundle(AssetStore store, BundleSource source, string name, List<BundleEntry> entries)
    {
        this.store = store;
        Source = source;
        Name = name;
        Entries = entries;
        AssetNames = [.. entries.Select(entry => entry.Name)];
        entriesByName = entries.ToLookup(entry => entry.Name, StringComparer.OrdinalIgnoreCase);
    }

    /// <summary>The name that the bundle got when it was built, wherever it was loaded from.</summary>
    public string Name { get; }

    /// <summary>The names of all assets, in the order of the build; the first is the main one.</summary>
    public IReadOnlyList<string> AssetNames { get; }

    /// <summary>Whether the bundle was closed. No more assets can then be loaded from it.</summary>
    public bool IsUnloaded { get; private set; }

    internal BundleSource Source { get; }

    internal List<BundleEntry> Entries { get; }

    /// <summary>
    /// Opens the bundle in a file of the content folder or of the saved data; it may begin at an offset. The case of the path doesn't matter.
    /// If this fails, it is logged and the result is null.
    /// </summary>
    public static Bundle? Open(string path, long offset = 0) => Runtime.Current.Assets.OpenBundle(path, offset, Log.Error);

    public static Bundle? Open(byte[] bytes) => Runtime.Current.Assets.OpenBundle(new BundleSource(bytes), Log.Error);

    /// <summary>Opens the bundle in the background, and reads its main asset ahead, so that the asset loads at once afterwards.</summary>
    public static Operation<Bundle> OpenAsync(string path, long offset = 0)
    {
        var assets = Runtime.Current.Assets;
        return Runtime.Current.BackgroundWork.Run(path, () => PreloadMainAsset(assets.OpenBundle(path, offset, Log.Error)));
    }

    /// <inheritdoc cref="OpenAsync(string, long)"/>
    public static Operation<Bundle> OpenAsync(byte[] bytes)
    {
        var assets = Runtime.Current.Assets;
        return Runtime.Current.BackgroundWork.Run("a bundle in memory", () => PreloadMainAsset(assets.OpenBundle(new BundleSource(bytes), Log.Error)));
    }

    /// <summary>Opens the bundle without reading its main asset ahead, for callers that load its assets in the background too.</summary>
    /// <param name="failed">Called with the reason if the bundle can't be opened, in place of the log; on another thread, before the operation is done.</param>
    public static Operation<Bundle> OpenAsync(string path, long offset, Action<string> failed)
    {
        var assets = Runtime.Current.Assets;
        return Runtime.Current.BackgroundWork.Run(path, () => assets.OpenBundle(path, offset, failed));
    }

    /// <inheritdoc cref="OpenAsync(string, long, Action{string})"/>
    public static Operation<Bundle> OpenAsync(byte[] bytes, Action<string> failed)
    {
        var assets = Runtime.Current.Assets;
        return Runtime.Current.BackgroundWork.Run("a bundle in memory", () => assets.OpenBundle(new BundleSource(bytes), failed));
    }

    /// <summary>Remembers that the game goes on without a bundle: until it is opened after all, references to its assets find and log nothing.</summary>
    /// <returns>False if this was known already, so that it need not be logged again.</returns>
    public static bool MarkAsMissing(string name) => Runtime.Current.Assets.MarkBundleMissing(name);

    /// <summary>Closes every bundle, also those that the engine opened by itself; the packed assets stay.</summary>
    public static void UnloadAll() => Runtime.Current.Assets.UnloadAllBundles();

    /// <summary>Frees the loaded assets to which nothing in the game refers any more, also in bundles that the engine has opened by itself.</summary>
    public static void ReleaseUnusedAssets() => Runtime.Current.Assets.ReleaseUnusedAssets();

    public bool HasAsset<T>(string name) where T : class => !IsUnloaded && Find(name, typeof(T)) is not null;

    /// <summary>Loads the asset of that name and type, the same one each time. If it is missing, this is logged and the result is null.</summary>
    public T? Load<T>(string name) where T : class => FindOrLogError(name, typeof(T)) is { } entry ? LoadAs<T>(entry) : null;

    /// <summary>Reads the asset and all it refers to in the background.</summary>
    public Operation<T> LoadAsync<T>(string name) where T : class
    {
        var loaded = new Operation<T>();
        var entry = FindOrLogError(name, typeof(T));
        Runtime.Current.BackgroundWork.Run(name, () =>
        {
            if (entry is not null)
                store.PrepareWithReferences(entry);
            return entry;
        }).Then(ready => loaded.Finish(ready is null ? null : LoadAs<T>(ready)));
        return loaded;
    }

    /// <summary>Loads all assets of that type.</summary>
    public List<T> LoadAll<T>() where T : class => IsUnloaded ? [] : [.. Entries.Select(LoadAs<T>).OfType<T>()];

    /// <summary>
    /// Closes the bundle. Objects keep the assets that they use.
    /// If the bundle is opened again, its assets are loaded anew, except for pictures that are still in use.
    /// </summary>
    public void Unload()
    {
        IsUnloaded = true;
        store.RemoveOpenBundle(this);
        Entries.ForEach(static entry => entry.Unload());
    }

    public override string ToString() => Name;

    internal BundleEntry? Find(string name, Type type)
    {
        foreach (var entry in entriesByName[name])
            if (type.IsAssignableFrom(entry.Kind.Type) || AssetKinds.FindByType(type) == entry.Kind)
                return entry;
        return null;
    }

    private static Bundle? PreloadMainAsset(Bundle? opened)
    {
        if (opened is { Entries: [var main, ..] })
            opened.store.PrepareWithReferences(main);
        return opened;
    }

    private BundleEntry? FindOrLogError(string name, Type type)
    {
        var entry = IsUnloaded ? null : Find(name, type);
        if (entry is null)
            Log.Error(IsUnloaded
                ? $"The bundle '{Name}' has been unloaded, so '{name}' cannot be loaded from it."
                : $"The bundle '{Name}' has no {type.Name} '{name}'.");
        return entry;
    }

    private T? LoadAs<T>(BundleEntry entry) where T : class => (T?)AssetStore.ConvertAsset(typeof(T), entry.Load(store));
}

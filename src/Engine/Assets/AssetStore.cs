namespace Pavik.Engine;

/// <summary>Knows the open bundles and finds the assets that content files name: first among the packed ones, then in bundles, which it opens.</summary>
internal sealed class AssetStore
{
    /// <summary>The name of the bundle that holds the manifest of all others.</summary>
    public const string ProjectName = "Proj_pavik";

    /// <summary>The name of the bundle whose assets can be loaded from the start, see <see cref="PackedAssets"/>.</summary>
    public const string PackedBundleName = "packed" + AssetKinds.BundleExtension;

    /// <summary>Where the built bundles lie in the content folder.</summary>
    public static readonly string BundleFolder = $"{DeviceInfo.SystemName}/{ProjectName}";

    private readonly Lock bundleLock = new();
    private readonly Dictionary<string, Bundle> openBundles = new(StringComparer.OrdinalIgnoreCase);
    private readonly HashSet<string> missingBundleNames = new(StringComparer.OrdinalIgnoreCase);
    private readonly Lazy<Bundle?> packedBundle;

    /// <inheritdoc cref="RuntimeOptions.IsHeadless"/>
    public AssetStore(bool isHeadless) => (IsHeadless, packedBundle) = (isHeadless, new(() => GetOrOpenBundle(PackedBundleName)));

    public event Action<string, Action<SpriteAtlas?>>? AtlasRequested;

    public bool IsHeadless { get; }

    public Bundle? PackedBundle => packedBundle.Value;

    public LiveTextureCache TextureCache { get; } = new();

    public Bundle? OpenBundle(string path, long offset, Action<string> failed)
    {
        if ((DataFiles.FindPath($"{BundleFolder}/{path}") ?? DataFiles.FindPath(path)) is { } file)
            return OpenBundle(new BundleSource(file, offset), failed);
        failed($"There is no bundle '{path}' in the content folder or among the saved data.");
        return null;
    }

    /// <summary>Opens a bundle, or returns it if it is open already. A newly opened one takes the place of another bundle of the same name.</summary>
    public Bundle? OpenBundle(BundleSource source, Action<string> failed)
    {
        lock (bundleLock)
        {
            try
            {
                foreach (var known in openBundles.Values)
                    if (known.Source.IsSameAs(source))
                        return known;
                var (name, entries) = BundleSerializer.Read(source);
                missingBundleNames.Remove(name);
                return openBundles[name] = new Bundle(this, source, name, entries);
            }
            catch (Exception failure)
            {
                failed($"The bundle at {source} cannot be opened: {failure.Message.TrimEnd('.')}.");
                return null;
            }
        }
    }

    public void RemoveOpenBundle(Bundle bundle)
    {
        lock (bundleLock)
            if (openBundles.GetValueOrDefault(bundle.Name) == bundle)
                openBundles.Remove(bundle.Name);
    }

    public void UnloadAllBundles()
    {
        Bundle[] all;
        lock (bundleLock)
            all = [.. openBundles.Values];
        foreach (var bundle in all)
            if (bundle != PackedBundle)
                bundle.Unload();
    }

    /// <inheritdoc cref="Bundle.MarkAsMissing"/>
    public bool MarkBundleMissing(string name)
    {
        lock (bundleLock)
            return missingBundleNames.Add(name);
    }

    /// <summary>Whether to log that this asset is missing. A bundle that is missing as a whole is logged only once.</summary>
    public bool MarkMissingAndCheckIfNew(AssetReference reference)
    {
        var address = AssetAddress.Create(reference.Type, reference.Path);
        return FindEntry(address) is { } entry ? !entry.IsBroken : MarkBundleMissing(address.BundleName);
    }

    /// <summary>Loads the asset to which the reference points; null if there is no such asset. Only on the main thread.</summary>
    public object? Load(AssetReference reference)
    {
        var address = AssetAddress.Create(reference.Type, reference.Path);
        var entry = FindEntry(address);
        var asset = entry?.Load(this);
        if (entry is null && address.Kind == AssetKinds.Atlas && !IsBundleMissing(address.BundleName))
            AtlasRequested?.Invoke(address.Path[AssetKinds.Atlas.Folder.Length..], answer => asset = answer);
        return ConvertAsset(reference.Type, asset, address.SpriteName);
    }

    /// <summary>Prepares the asset and all that it refers to, off the main thread.</summary>
    public void PrepareWithReferences(BundleEntry entry)
    {
        var seen = new HashSet<BundleEntry>();
        var pictures = new List<Task>();
        PrepareRecursively(entry);
        Task.WaitAll(pictures);

        void PrepareRecursively(BundleEntry next)
        {
            if (!seen.Add(next))
                return;
            // Pictures take the longest, so each is unpacked in a task of its own while this thread goes on with the other assets.
            if (next.Kind.IsTextureOrAtlas)
            {
                pictures.Add(Task.Run(() => next.PrepareAsset(this)));
                return;
            }

            if (next.PrepareAsset(this) is not { } prepared)
                return;
            foreach (var reference in prepared.References)
                if (FindEntry(AssetAddress.Create(reference.Type, reference.Path)) is { } needed)
                    PrepareRecursively(needed);
        }
    }

    /// <summary>Finds a scene by its name in an open bundle, or by its path in the content folder. If there is none, logs this and returns null.</summary>
    public BundleEntry? FindScene(string path)
    {
        lock (bundleLock)
            foreach (var bundle in openBundles.Values)
                if (bundle.Find(path, typeof(SceneTemplate)) is { } entry)
                    return entry;
        var found = FindEntry(AssetAddress.Create(typeof(SceneTemplate), path));
        if (found is null)
            Log.Error($"There is no scene '{path}' in the content folder or an open bundle, so the current scene stays.");
        return found;
    }

    /// <inheritdoc cref="SceneList.ContentSceneNames"/>
    public static string[] FindSceneNames()
    {
        var folder = Path.Combine(Runtime.Current.Options.ContentFolder, BundleFolder, AssetKinds.Scene.Folder.ToLowerInvariant());
        var ending = AssetKinds.Scene.Extension + AssetKinds.BundleExtension;
        return Directory.Exists(folder)
            ? [.. Directory.EnumerateFiles(folder, "*" + ending).Select(file => Path.GetFileName(file)[..^ending.Length]).Order(StringComparer.Ordinal)]
            : [];
    }

    /// <summary>The loaded assets of all open bundles, and the textures of their atlases.</summary>
    public List<object> FindLoadedAssets()
    {
        lock (bundleLock)
        {
            var assets = openBundles.Values.SelectMany(static bundle => bundle.Entries).Select(static entry => entry.LoadedAsset).OfType<object>().ToList();
            return [.. assets, .. assets.OfType<SpriteAtlas>().SelectMany(static atlas => atlas.Sprites).Select(static sprite => sprite.Texture).Distinct()];
        }
    }

    /// <summary>Forgets all loaded assets to which nothing but this store refers any more.</summary>
    public void ReleaseUnusedAssets()
    {
        lock (bundleLock)
        {
            foreach (var bundle in openBundles.Values)
                bundle.Entries.ForEach(static entry => entry.KeepOnlyWeakReference());
            GC.Collect();
            foreach (var bundle in openBundles.Values)
                bundle.Entries.ForEach(static entry => entry.RestoreStrongReference());
        }
    }

    /// <summary>Returns a sprite of an atlas, a component of a template, or the asset itself, as the caller wants; null if it has no such thing.</summary>
    public static object? ConvertAsset(Type type, object? asset, string part = "") => asset switch
    {
        SpriteAtlas atlas when type == typeof(Sprite) => atlas.GetSprite(part),
        SceneObject template when type != typeof(SceneObject) && typeof(Component).IsAssignableFrom(type) => template.GetComponent(type),
        _ => type.IsInstanceOfType(asset) ? asset : null,
    };

    private BundleEntry? FindEntry(AssetAddress address)
        => PackedBundle?.Find(address.Path, address.Kind.Type) ?? GetOrOpenBundle(address.BundleName)?.Entries.Find(entry => entry.Kind == address.Kind);

    private Bundle? GetOrOpenBundle(string name)
    {
        lock (bundleLock)
            if (openBundles.TryGetValue(name, out var known))
                return known;
        return DataFiles.FindPath($"{BundleFolder}/{name}") is { } file ? OpenBundle(BundleSerializer.FindBundleInFile(file), MarkMissingAndLogOnce) : null;

        void MarkMissingAndLogOnce(string reason)
        {
            if (MarkBundleMissing(name))
                Log.Error(reason);
        }
    }

    private bool IsBundleMissing(string name)
    {
        lock (bundleLock)
            return missingBundleNames.Contains(name);
    }
}

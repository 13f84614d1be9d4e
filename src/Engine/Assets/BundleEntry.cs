namespace Pavik.Engine;

/// <summary>One asset of a bundle: reads its packed bytes, and keeps the asset once it is loaded.</summary>
internal sealed class BundleEntry(BundleSource source, string name, AssetKind kind, string file, int length, long at, int packedLength)
{
    private readonly Lock preparationLock = new();
    private PreparedAsset? preparedAsset;
    private object? asset;
    private WeakReference<object>? weakAsset;
    private bool isLoading;

    public string Name => name;

    public AssetKind Kind => kind;

    /// <summary>The path of the content file from which the asset was built.</summary>
    public string SourceFilePath => file;

    public int CompressedLength => packedLength;

    /// <summary>The loaded asset; null until it is loaded.</summary>
    public object? LoadedAsset => asset;

    /// <summary>Whether the asset could not be read. That was logged, and it is not tried again.</summary>
    public bool IsBroken { get; private set; }

    /// <summary>Reads and decodes the asset, on any thread; null if the asset is loaded already or cannot be read.</summary>
    public PreparedAsset? PrepareAsset(AssetStore store)
    {
        lock (preparationLock)
        {
            if (preparedAsset is not null || asset is not null || IsBroken)
                return preparedAsset;
            try
            {
                return preparedAsset = kind.IsTextureOrAtlas
                    ? store.TextureCache.GetOrPrepare(file, packedLength, ReadChecksum(), () => DecodeAsset(store))
                    : DecodeAsset(store);
            }
            catch (Exception failure)
            {
                IsBroken = true;
                // For a bundle in a file, this error is logged only once: if the file is opened again, the asset fails again in the same way.
                if (!source.IsFile || store.MarkBundleMissing($"{source}: {file}"))
                    Log.Error($"'{file}' cannot be read from {source}, so the {kind.Name} '{name}' is missing: {failure.Message}");
                return null;
            }
        }
    }

    /// <summary>Loads the asset, or returns it if it is loaded already; only on the main thread.</summary>
    public object? Load(AssetStore store)
    {
        if (asset is not null || IsBroken)
            return asset;
        if (isLoading)
        {
            Log.Error($"'{file}' needs itself, directly or through other files, so the {kind.Name} '{name}' is missing in one of them.");
            return null;
        }

        isLoading = true;
        try
        {
            asset = PrepareAsset(store)?.Create();
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"'{file}' could not be loaded, so its {kind.Name} is missing");
        }

        isLoading = false;
        IsBroken = asset is null;
        preparedAsset = null;
        return asset;
    }

    public void Unload() => asset = preparedAsset = null;

    /// <summary>Keeps only a weak reference until <see cref="RestoreStrongReference"/>, so that a garbage collection can free an unused asset.</summary>
    public void KeepOnlyWeakReference()
    {
        preparedAsset = null;
        if (asset is null)
            return;
        weakAsset = new WeakReference<object>(asset);
        asset = null;
    }

    public void RestoreStrongReference()
    {
        weakAsset?.TryGetTarget(out asset);
        weakAsset = null;
    }

    // Zlib data ends with a checksum of the unpacked bytes.
    private int ReadChecksum() => BitConverter.ToInt32(source.Read(at + packedLength - sizeof(int), sizeof(int)));

    private PreparedAsset DecodeAsset(AssetStore store)
    {
        using var bytes = OpenBytes();
        return kind.Prepare(new AssetLoadContext(name, file, bytes, store.Load, LogProblem)
        {
            MarkMissingAndCheckIfNew = store.MarkMissingAndCheckIfNew,
            ReopenBytes = OpenBytes,
            ReadsLazily = store.IsHeadless,
        });
    }

    private AssetByteReader OpenBytes() => BundleSerializer.Decompress(source, at, packedLength, length);

    private static void LogProblem(ContentProblem problem) => Log.Error($"{problem.ToString().TrimEnd('.')}. The game goes on without it.");
}

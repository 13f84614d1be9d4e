namespace Pavik.Engine;

/// <summary>One asset of a bundle: reads its packed bytes, and keeps the asset once it is loaded.</summary>
internal sealed class BundleEntry(BundleSource source, string name, AssetKind kind, string file, int length, long at, int packedLength)
{
    private readonly Lock preparing = new();
    private PreparedAsset? prepared;
    private object? asset;
    private WeakReference<object>? loosened;
    private bool isMaking;

    public string Name => name;

    public AssetKind Kind => kind;

    /// <summary>The path of the content file from which the asset was built.</summary>
    public string File => file;

    public int PackedLength => packedLength;

    /// <summary>The loaded asset; null until it is loaded.</summary>
    public object? Loaded => asset;

    /// <summary>Whether the asset could not be read. That was logged, and it is not tried again.</summary>
    public bool IsBroken { get; private set; }

    /// <summary>Reads and decodes the asset, on any thread; null if the asset is loaded already or cannot be read.</summary>
    public PreparedAsset? Prepare(AssetStore store)
    {
        lock (preparing)
        {
            if (prepared is not null || asset is not null || IsBroken)
                return prepared;
            try
            {
                return prepared = kind.IsPicture ? store.Pictures.Prepare(file, packedLength, ReadCheckSum(), () => Unpack(store)) : Unpack(store);
            }
            catch (Exception failure)
            {
                IsBroken = true;
                // For a bundle in a file, this error is logged only once: if the file is opened again, the asset fails again in the same way.
                if (!source.IsFile || store.GoWithout($"{source}: {file}"))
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
        if (isMaking)
        {
            Log.Error($"'{file}' needs itself, directly or through other files, so the {kind.Name} '{name}' is missing in one of them.");
            return null;
        }

        isMaking = true;
        try
        {
            asset = Prepare(store)?.Make();
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"'{file}' could not be loaded, so its {kind.Name} is missing");
        }

        isMaking = false;
        IsBroken = asset is null;
        prepared = null;
        return asset;
    }

    public void Forget() => asset = prepared = null;

    /// <summary>Keeps only a weak reference to the asset until <see cref="Tighten"/>, so that a garbage collection in between frees the asset if nothing else uses it.</summary>
    public void Loosen()
    {
        prepared = null;
        if (asset is null)
            return;
        loosened = new WeakReference<object>(asset);
        asset = null;
    }

    public void Tighten()
    {
        loosened?.TryGetTarget(out asset);
        loosened = null;
    }

    // Zlib data ends with a check sum of the unpacked bytes.
    private int ReadCheckSum() => BitConverter.ToInt32(source.Read(at + packedLength - sizeof(int), sizeof(int)));

    private PreparedAsset Unpack(AssetStore store)
    {
        using var bytes = Open();
        return kind.Prepare(new AssetData(name, file, bytes, store.Load, Report) { IsNews = store.IsNews, Reopen = Open, IsUnseen = store.IsUnseen });
    }

    private AssetBytes Open() => BundleFormat.Unpack(source, at, packedLength, length);

    private static void Report(ContentProblem problem) => Log.Error($"{problem.ToString().TrimEnd('.')}. The game goes on without it.");
}

namespace Pavik.Engine;

/// <summary>One asset of a bundle, from its packed bytes to the loaded thing.</summary>
internal sealed class BundleEntry(BundleSource source, string name, AssetKind kind, string file, int length, long at, int packedLength)
{
    private readonly Lock preparing = new();
    private PreparedAsset? prepared;
    private object? asset;
    private WeakReference<object>? loosened;
    private bool isMaking;

    public string Name => name;

    public AssetKind Kind => kind;

    /// <summary>What it was built from, by its path in the content.</summary>
    public string File => file;

    public int PackedLength => packedLength;

    /// <summary>None until somebody has asked for it.</summary>
    public object? Loaded => asset;

    /// <summary>It cannot be read, as the log has heard; it answers with nothing at once.</summary>
    public bool IsBroken { get; private set; }

    /// <summary>Reads and decodes, on any thread; none when the asset is there already.</summary>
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
                // Whoever opens the same file again gets new entries, but no other answer.
                if (!source.IsFile || store.GoWithout($"{source}: {file}"))
                    Log.Error($"'{file}' cannot be read from {source}: {failure.Message.TrimEnd('.')}; the {kind.Name} '{name}' is missing.");
                return null;
            }
        }
    }

    /// <summary>On the main thread; the same thing until it is forgotten.</summary>
    public object? Load(AssetStore store)
    {
        if (asset is not null || IsBroken)
            return asset;
        if (isMaking)
        {
            Log.Error($"'{file}' uses itself in a circle; the {kind.Name} '{name}' is missing there.");
            return null;
        }

        isMaking = true;
        try
        {
            asset = Prepare(store)?.Make();
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"'{file}', whose {kind.Name} is missing");
        }

        isMaking = false;
        IsBroken = asset is null;
        prepared = null;
        return asset;
    }

    public void Forget() => asset = prepared = null;

    /// <summary>Lets go of the asset until <see cref="Tighten"/>, so that it dies if nobody else holds it; what was only read ahead goes at once.</summary>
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

    // Packed bytes end with the check sum of all that they hold.
    private int ReadCheckSum() => BitConverter.ToInt32(source.Read(at + packedLength - sizeof(int), sizeof(int)));

    private PreparedAsset Unpack(AssetStore store)
    {
        using var bytes = Open();
        return kind.Prepare(new AssetData(name, file, bytes, store.Load, Report) { IsNews = store.IsNews, Reopen = Open, IsUnseen = store.IsUnseen });
    }

    private AssetBytes Open() => BundleFormat.Unpack(source, at, packedLength, length);

    private static void Report(ContentProblem problem) => Log.Error($"{problem.ToString().TrimEnd('.')}. The game goes on without it.");
}

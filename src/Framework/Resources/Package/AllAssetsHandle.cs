namespace Ferrox;

/// <summary>A handle for the load of all assets in the bundle of a location.</summary>
public sealed class AllAssetsHandle : IOperation
{
    public bool IsDone { get; private set; }

    /// <summary>The assets; empty while they are loading, and if there are none.</summary>
    public IReadOnlyList<object> AllAssetObjects { get; private set; } = [];

    /// <summary>Releases the assets. To be called when they are no longer needed.</summary>
    public void Release() => AllAssetObjects = [];

    internal void Finish(IReadOnlyList<object> assets)
    {
        AllAssetObjects = assets;
        IsDone = true;
    }
}

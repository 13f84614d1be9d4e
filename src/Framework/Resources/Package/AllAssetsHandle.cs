namespace Ferrox;

/// <summary>One load of everything that belongs to a location.</summary>
public sealed class AllAssetsHandle : IOperation
{
    public bool IsDone { get; private set; }

    /// <summary>Empty until they are loaded, and for a location without any.</summary>
    public IReadOnlyList<object> AllAssetObjects { get; private set; } = [];

    /// <summary>The holder no longer needs the assets.</summary>
    public void Release() => AllAssetObjects = [];

    internal void Finish(IReadOnlyList<object> assets)
    {
        AllAssetObjects = assets;
        IsDone = true;
    }
}

namespace Ferrox;

/// <summary>One load of the package loader family and what it brought.</summary>
public sealed class AssetHandle : IOperation
{
    /// <summary>Also when there is no such asset.</summary>
    public bool IsDone { get; private set; }

    /// <summary>None as long as nothing is loaded, and for a location that has no such asset.</summary>
    public object? AssetObject { get; private set; }

    /// <summary>What the caller gave to the load.</summary>
    public object[]? Args { get; internal init; }

    /// <summary>A copy of the loaded template; none when it is no template.</summary>
    public SceneObject? InstantiateSync() => (AssetObject as SceneObject)?.Clone();

    /// <summary>The holder no longer needs the asset.</summary>
    public void Release() => AssetObject = null;

    internal void Finish(object? asset)
    {
        AssetObject = asset;
        IsDone = true;
    }
}

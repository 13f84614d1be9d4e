namespace Ferrox;

/// <summary>One load of the package loader family and what it brought.</summary>
public sealed class AssetHandle
{
    /// <summary>None as long as nothing is loaded, and for a location that has no such asset.</summary>
    public object? AssetObject { get; internal set; }

    /// <summary>What the caller gave to the load.</summary>
    public object[]? Args { get; internal init; }

    /// <summary>A copy of the loaded template; none when it is no template.</summary>
    public SceneObject? InstantiateSync() => (AssetObject as SceneObject)?.Clone();

    /// <summary>The holder no longer needs the asset.</summary>
    public void Release() => AssetObject = null;
}

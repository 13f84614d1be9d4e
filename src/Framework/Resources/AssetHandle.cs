namespace Ferrox;

/// <summary>One load of the game's content, with the loaded asset. <see cref="Release"/> has to be called when the asset is no longer needed.</summary>
public sealed class AssetHandle : IOperation
{
    private readonly Action releaseAsset;
    private Sprite? sprite;

    /// <param name="releaseAsset">Called once, when the asset is released. If it is still loading then, this is called at the end of the load.</param>
    internal AssetHandle(Action releaseAsset) => this.releaseAsset = releaseAsset;

    /// <summary>Whether the load has ended, even if there is no such asset.</summary>
    public bool IsDone { get; private set; }

    /// <summary>Whether the asset was released. If it was still loading, it will not arrive any more.</summary>
    public bool IsReleased { get; private set; }

    /// <summary>The loaded asset. Null while it is loading, if it does not exist, and after its release.</summary>
    public object? AssetObject { get; private set; }

    /// <summary>The arguments that the caller has passed to the load.</summary>
    public object[]? CallerArgs { get; internal init; }

    /// <summary>Creates a copy of the loaded template; null if the asset is not a template.</summary>
    public SceneObject? InstantiateSync() => (AssetObject as SceneObject)?.Clone();

    /// <summary>Creates an inactive copy of the loaded template, whose components do not run yet; null if the asset is not a template.</summary>
    public SceneObject? InstantiateInactive() => AssetObject is SceneObject template ? GlobalEngineAPI.Instantiate(template, active: false) : null;

    /// <summary>Returns a sprite of the whole loaded texture. It is created by the first call, so later calls cannot change the pivot.</summary>
    public Sprite? LoadSprite(Vector2 pivot) => sprite ??= AssetObject is Texture texture ? new Sprite(texture, pivot) : null;

    /// <summary>Releases the asset. This can be done at any time, because objects keep what they already use of it.</summary>
    public void Release()
    {
        if (IsReleased)
            return;
        IsReleased = true;
        AssetObject = null;
        sprite = null;
        if (IsDone)
            releaseAsset();
    }

    internal void Finish(object? asset)
    {
        IsDone = true;
        if (IsReleased)
            releaseAsset();
        else
            AssetObject = asset;
    }
}

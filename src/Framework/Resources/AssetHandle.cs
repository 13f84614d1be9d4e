namespace Ferrox;

/// <summary>One load of the game's content, what it brought, and the way to give that back.</summary>
public sealed class AssetHandle : IOperation
{
    private readonly Action giveBack;
    private Sprite? sprite;

    /// <param name="giveBack">Tells the loaders, once, that the holder no longer needs what they brought.</param>
    internal AssetHandle(Action giveBack) => this.giveBack = giveBack;

    /// <summary>Also when there is no such asset.</summary>
    public bool IsDone { get; private set; }

    /// <summary>The holder no longer needs the asset. One that was still on its way stays away.</summary>
    public bool IsReleased { get; private set; }

    /// <summary>None as long as nothing is loaded, when there is no such asset, and once it was released.</summary>
    public object? AssetObject { get; private set; }

    /// <summary>What the caller gave to the load.</summary>
    public object[]? Args { get; internal init; }

    /// <summary>A copy of the loaded template; none when it is no template.</summary>
    public SceneObject? InstantiateSync() => (AssetObject as SceneObject)?.Clone();

    /// <summary>The same, but the copy runs nothing until it is switched on.</summary>
    public SceneObject? InstantiateInactive() => AssetObject is SceneObject template ? GlobalEngineAPI.Instantiate(template, active: false) : null;

    /// <summary>A sprite of the whole loaded texture, made once: the first pivot stays.</summary>
    public Sprite? LoadSprite(Vector2 pivot) => sprite ??= AssetObject is Texture texture ? new Sprite(texture, pivot) : null;

    /// <summary>Gives the asset back, at any time; what objects use of it stays with them.</summary>
    public void Release()
    {
        if (IsReleased)
            return;
        IsReleased = true;
        (AssetObject, sprite) = (null, null);
        if (IsDone)
            giveBack();
    }

    internal void Finish(object? asset)
    {
        IsDone = true;
        if (IsReleased)
            giveBack();
        else
            AssetObject = asset;
    }
}

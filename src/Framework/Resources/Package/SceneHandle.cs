namespace Ferrox;

/// <summary>A handle for the load of a scene with the package loader.</summary>
public sealed class SceneHandle : IOperation
{
    /// <summary>Whether the load has ended, even if there is no such scene.</summary>
    public bool IsDone { get; private set; }

    /// <summary>The scene; null until it is open, or if there is no scene at the location.</summary>
    public Scene? Scene { get; private set; }

    /// <summary>The arguments that the caller has passed to the load.</summary>
    public object[]? CallerArgs { get; internal init; }

    internal void Finish(Scene? scene)
    {
        Scene = scene;
        IsDone = true;
    }
}

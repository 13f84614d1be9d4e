namespace Ferrox;

/// <summary>One scene on its way in through the package loader.</summary>
public sealed class SceneHandle : IOperation
{
    /// <summary>Also when there is no such scene.</summary>
    public bool IsDone { get; private set; }

    /// <summary>None until it is open, and for a location without a scene.</summary>
    public Scene? Scene { get; private set; }

    /// <summary>What the caller gave to the load.</summary>
    public object[]? Args { get; internal init; }

    internal void Finish(Scene? scene)
    {
        Scene = scene;
        IsDone = true;
    }
}

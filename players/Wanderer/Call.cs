namespace Pavik.Players;

/// <summary>Something on the screen that makes a player tap it.</summary>
public sealed record Call(CallKind Kind, SceneObject Target)
{
    private string? name;

    /// <summary>Where a finger reaches it.</summary>
    public Vector2 Place { get; init; }

    /// <summary>Its way through the scene; the same for all cells of a list.</summary>
    public string Name => name ??= FindName();

    private string FindName()
    {
        var path = Target.Name;
        for (var at = Target.Transform.Parent; at?.Parent?.Parent is not null; at = at.Parent)
            path = $"{at.SceneObject.Name}/{path}";
        return path;
    }
}

namespace Pavik.Players;

/// <summary>Something on the screen that asks the player for a tap, such as a badge or the next button.</summary>
public sealed record TapTarget(TapReason Reason, SceneObject SceneObject)
{
    private string? cachedPath;

    /// <summary>The place on the screen where a finger reaches the object.</summary>
    public Vector2 TapPosition { get; init; }

    /// <summary>The path of the object in the scene, which is the same for all cells of a list.</summary>
    public string Path => cachedPath ??= BuildPath();

    private string BuildPath()
    {
        var path = SceneObject.Name;
        for (var at = SceneObject.Transform.Parent; at?.Parent?.Parent is not null; at = at.Parent)
            path = $"{at.SceneObject.Name}/{path}";
        return path;
    }
}

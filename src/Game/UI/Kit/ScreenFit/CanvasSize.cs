namespace Proj_pavik;

/// <summary>Finds how large the canvas is that something stands on.</summary>
internal static class CanvasSize
{
    private const int Steps = 5;

    /// <param name="nearest">The next canvas above, not the one of all windows.</param>
    /// <returns>None, and a line in the log, when there is no canvas.</returns>
    public static Vector2? Find(Component from, bool nearest)
    {
        var canvas = nearest ? FindAbove(from.Transform) : FerroxEntry.GetModule<UIModule>().Canvas;
        if (canvas is null)
            Utils_Log.LogWarning($"{from} finds no canvas to follow and keeps its size.");
        return canvas?.SceneObject.RectTransform.Rect.Size;
    }

    private static Canvas? FindAbove(Transform from)
    {
        var above = from.Parent;
        for (var step = 0; step < Steps && above is not null; step++, above = above.Parent)
            if (above.GetComponent<Canvas>() is { } canvas)
                return canvas;
        return null;
    }
}

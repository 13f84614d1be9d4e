namespace Proj_pavik;

/// <summary>Finds the size of the canvas that contains an object.</summary>
internal static class CanvasSize
{
    private const int MaxParentSteps = 5;

    /// <param name="nearest">Whether to use the nearest canvas above the object, instead of the common canvas of all windows.</param>
    /// <returns>The size of the canvas. If there is no canvas, logs that and returns null.</returns>
    public static Vector2? Find(Component from, bool nearest)
    {
        var canvas = nearest ? FindParentCanvas(from.Transform) : FerroxEntry.GetModule<UIModule>().Canvas;
        if (canvas is null)
            Utils_Log.LogWarning($"{from} finds no canvas to follow and keeps its size.");
        return canvas?.SceneObject.RectTransform.Rect.Size;
    }

    private static Canvas? FindParentCanvas(Transform from)
    {
        var above = from.Parent;
        for (var step = 0; step < MaxParentSteps && above is not null; step++, above = above.Parent)
            if (above.GetComponent<Canvas>() is { } canvas)
                return canvas;
        return null;
    }
}

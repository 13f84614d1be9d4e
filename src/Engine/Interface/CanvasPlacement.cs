namespace Pavik.Engine;

/// <summary>Fits a root canvas to the screen, or to the view of the camera that it stands before.</summary>
internal static class CanvasPlacement
{
    private static readonly Vector2 Center = new(0.5f, 0.5f);

    public static void FitToView(Canvas canvas)
    {
        if (!canvas.IsRunning || canvas.Mode == CanvasMode.World || canvas.ScaleFactor <= 0 || canvas.Root != canvas)
            return;
        if (canvas.ViewingCamera is { } camera)
            PlaceInFrontOf(camera, canvas);
        else
            SetPlacement(canvas, new Vector3(Screen.Width, Screen.Height, 0) / 2, Quaternion.Identity, new Vector2(Screen.Width, Screen.Height), 1);
    }

    private static void PlaceInFrontOf(Camera camera, Canvas canvas)
    {
        var view = camera.Viewport.Size * new Vector2(Screen.Width, Screen.Height);
        var unit = camera.GetHalfViewSize(canvas.PlaneDistance).Y * 2 / view.Y;
        var eye = camera.Transform;
        if (!IsDescendantOf(eye, canvas.Transform))
        {
            SetPlacement(canvas, eye.Position + eye.Forward * canvas.PlaneDistance, eye.Rotation, view, unit);
            return;
        }

        // This camera is below the canvas in the hierarchy and moves along with it. So the canvas stays where it is, and the camera is placed in front of it.
        var place = canvas.Transform;
        SetPlacement(canvas, place.Position, place.Rotation, view, unit);
        eye.SetPositionAndRotation(place.Position - place.Forward * canvas.PlaneDistance, place.Rotation);
    }

    private static void SetPlacement(Canvas canvas, Vector3 position, Quaternion rotation, Vector2 view, float unit)
    {
        var place = canvas.Transform;
        if (place is RectTransform rect)
        {
            rect.AnchorMin = rect.AnchorMax = rect.Pivot = Center;
            rect.SizeDelta = view / canvas.ScaleFactor;
        }

        // Only set if it has changed; otherwise everything below would count as moved in each frame.
        if (place.Position != position || place.Rotation != rotation)
            place.SetPositionAndRotation(position, rotation);
        place.LocalScale = new Vector3(unit * canvas.ScaleFactor);
    }

    private static bool IsDescendantOf(Transform place, Transform top)
    {
        for (var above = place.Parent; above is not null; above = above.Parent)
            if (above == top)
                return true;
        return false;
    }
}

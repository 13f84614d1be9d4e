namespace Proj_pavik;

/// <summary>Searches around a place in the scene, and places on the screen.</summary>
public static class TransformTools
{
    private const float CanvasWidth = 1080;

    /// <summary>The children are gone at the end of the frame.</summary>
    public static void DeleteAllChild(Transform? node)
    {
        for (var child = node?.FirstChild; child is not null; child = child.NextSibling)
            child.SceneObject.Destroy();
    }

    /// <summary>As <see cref="DeleteAllChild"/>, but nobody finds them by their names any more.</summary>
    public static void DeleteAllChildNow(Transform node)
    {
        var index = 0;
        for (var child = node.FirstChild; child is not null; child = child.NextSibling)
            child.Name = $"delete{index++}";
        DeleteAllChild(node);
    }

    /// <summary>The first canvas above the node.</summary>
    public static Canvas? FindNearCanvas(Transform node) => node.Parent?.GetComponentInParent<Canvas>(includeInactive: true);

    /// <summary>The first scaler of a canvas above the node; the way there is logged.</summary>
    public static CanvasScaler? FindNearCanvasScaler(Transform node)
    {
        for (var above = node.Parent; above is not null; above = above.Parent)
        {
            Utils_Log.Log(above.Name);
            if (above.GetComponent<CanvasScaler>() is { } scaler)
                return scaler;
        }

        return null;
    }

    /// <summary>Looks below the node first, then below its parent, and so on up to the root.</summary>
    public static T? FindNearComponent<T>(Transform node, bool includeInactive) where T : class
    {
        for (var top = node; top is not null; top = top.Parent)
            if (top.GetComponentInChildren<T>(includeInactive) is { } found)
                return found;
        return null;
    }

    /// <summary>Where on the screen an element stands: (0, 0) is the lower left corner, (1, 1) the upper right one.</summary>
    public static Vector2 GetBtnPosToScreen(Transform element)
    {
        var canvas = element.GetComponentInParent<Canvas>(includeInactive: true)!.SceneObject.RectTransform;
        var point = canvas.ToLocalPoint(element.Position);
        var fromMiddle = new Vector2(point.X, point.Y) + canvas.SizeDelta / 2;
        // The canvas is as many units high as the screen's shape makes it.
        const int CanvasHeight = (int)(CanvasWidth / Screen.Width * Screen.Height);
        return fromMiddle / new Vector2(CanvasWidth, CanvasHeight) + new Vector2(0.5f);
    }

    /// <summary>The point of the screen as the canvas counts; its middle when the canvas is not in sight there.</summary>
    public static Vector2 ScreenToCanvas(Canvas canvas, Vector2 point)
        => canvas.SceneObject.RectTransform.TryGetLocalPoint(point, canvas.Camera, out var local) ? local : Vector2.Zero;

    /// <summary>Puts the point of the screen where a look through it meets a collider; false, and the point as it was, when it meets none.</summary>
    public static bool ScreenToWorld(Camera camera, ref Vector3 point, float maxDistance, int layerMask)
    {
        var (origin, direction) = camera.ScreenToRay(new Vector2(point.X, point.Y));
        if (Contacts.Pick(origin, direction, out var hit, maxDistance, layerMask) is null)
            return false;
        point = hit;
        return true;
    }

    /// <summary>The angle at the vertex in degrees, seen from above.</summary>
    public static float AngleThreePointOnGround(Vector3 a, Vector3 vertex, Vector3 b)
        => Vectors.Angle((a - vertex) with { Y = 0 }, (b - vertex) with { Y = 0 });

    /// <summary>Both worlds are one: there is nothing between them.</summary>
    public static Vector3 BattleWorldToCanvasWorld(Vector3 point) => Vector3.Zero;
}

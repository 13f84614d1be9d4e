namespace Proj_pavik;

/// <summary>Finds and deletes objects around a node of the scene, and converts positions between screen, canvas and world.</summary>
public static class TransformTools
{
    private const float CanvasWidth = 1080;

    /// <summary>Destroys all children at the end of the frame.</summary>
    public static void DeleteAllChild(Transform? node)
    {
        for (var child = node?.FirstChild; child is not null; child = child.NextSibling)
            child.SceneObject.Destroy();
    }

    /// <summary>Destroys all children at the end of the frame. From now on, they can't be found by their names any more.</summary>
    public static void DeleteAllChildNow(Transform node)
    {
        var index = 0;
        for (var child = node.FirstChild; child is not null; child = child.NextSibling)
            child.Name = $"delete{index++}";
        DeleteAllChild(node);
    }

    /// <summary>Returns the first canvas above the node.</summary>
    public static Canvas? FindNearCanvas(Transform node) => node.Parent?.GetComponentInParent<Canvas>(includeInactive: true);

    /// <summary>Finds the first CanvasScaler above the node. Logs the names of the nodes on the way.</summary>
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

    /// <summary>Finds a component near the node: first on it or below it, then on or below its parent, and so on up to the root.</summary>
    public static T? FindNearComponent<T>(Transform node, bool includeInactive) where T : class
    {
        for (var top = node; top is not null; top = top.Parent)
            if (top.GetComponentInChildren<T>(includeInactive) is { } found)
                return found;
        return null;
    }

    /// <summary>Returns the position of an element on the screen: (0, 0) is the lower left corner, (1, 1) the upper right one.</summary>
    public static Vector2 GetBtnPosToScreen(Transform element)
    {
        var canvas = element.GetComponentInParent<Canvas>(includeInactive: true)!.SceneObject.RectTransform;
        var point = canvas.ToLocalPoint(element.Position);
        var fromMiddle = new Vector2(point.X, point.Y) + canvas.SizeDelta / 2;
        // The canvas has a fixed width; its height follows from the proportions of the screen.
        const int CanvasHeight = (int)(CanvasWidth / Screen.Width * Screen.Height);
        return fromMiddle / new Vector2(CanvasWidth, CanvasHeight) + new Vector2(0.5f);
    }

    /// <summary>Converts a point of the screen to coordinates of the canvas. Returns (0, 0) if the canvas isn't in front of its camera there.</summary>
    public static Vector2 ScreenToCanvas(Canvas canvas, Vector2 point)
        => canvas.SceneObject.RectTransform.TryGetLocalPoint(point, canvas.Camera, out var local) ? local : Vector2.Zero;

    /// <summary>Moves a point of the screen to where a ray through it hits a collider. If there is none, returns false and doesn't change the point.</summary>
    public static bool ScreenToWorld(Camera camera, ref Vector3 point, float maxDistance, int layerMask)
    {
        var (origin, direction) = camera.ScreenToRay(new Vector2(point.X, point.Y));
        if (Contacts.PickCollider(origin, direction, out var hit, maxDistance, layerMask) is null)
            return false;
        point = hit;
        return true;
    }

    /// <summary>Returns the angle at the vertex between the directions to the two other points, in degrees. Differences in height are ignored.</summary>
    public static float AngleThreePointOnGround(Vector3 a, Vector3 vertex, Vector3 b)
        => Vectors.Angle((a - vertex) with { Y = 0 }, (b - vertex) with { Y = 0 });

    /// <summary>Returns always zero: the battle and the canvas use the same world coordinates, so there is no distance between them.</summary>
    public static Vector3 BattleWorldToCanvasWorld(Vector3 point) => Vector3.Zero;
}

namespace Pavik.Engine;

/// <summary>Finds the objects of the interface under a point of the screen, front to back.</summary>
internal static class InterfaceHitTest
{
    public static readonly Rect ScreenArea = new(0, 0, Screen.Width, Screen.Height);

    public static SceneObject? FindFrontmost(Vector2 point, Canvas? onlyCanvas = null) => FindFrontmostOrAll(point, onlyCanvas, null);

    public static void FindAll(Vector2 point, List<SceneObject> hits) => FindFrontmostOrAll(point, null, hits);

    /// <summary>Whether a tap on the middle of the object would click it.</summary>
    public static bool IsClickable(SceneObject target)
    {
        if (target.Transform is not RectTransform area)
            return false;
        var middle = GetScreenPoint(area, new Vector2(0.5f));
        return ScreenArea.Contains(middle)
            && !Runtime.Current.GuiSystem.Covers(middle)
            && EventKinds.Click.FindHandler(FindFrontmost(middle)) == target;
    }

    /// <summary>The point of the screen at which a point of the object is seen, given as a share of the object's width and height.</summary>
    public static Vector2 GetScreenPoint(RectTransform area, Vector2 share)
    {
        var place = area.ToWorldPoint(new Vector3(area.Rect.Min + (share * area.Rect.Size), 0));
        var seen = area.SceneObject.GetComponentInParent<Canvas>()?.ViewingCamera?.WorldToScreen(place) ?? place;
        return new Vector2(seen.X, seen.Y);
    }

    // Adds all hits to the list, front first. Without a list, returns the first hit.
    private static SceneObject? FindFrontmostOrAll(Vector2 point, Canvas? onlyCanvas, List<SceneObject>? all)
    {
        var canvases = Runtime.Current.CanvasSystem.CanvasesBackToFront;
        for (var i = canvases.Count - 1; i >= 0; i--)
        {
            var canvas = canvases[i];
            if (onlyCanvas is not null && canvas != onlyCanvas)
                continue;
            var ray = new ScreenRay(point, canvas.ViewingCamera);
            var graphics = canvas.Graphics;
            for (var j = graphics.Count - 1; j >= 0; j--)
            {
                var graphic = graphics[j];
                if (!IsHit(graphic, ray))
                    continue;
                if (all is null)
                    return graphic.SceneObject;
                all.Add(graphic.SceneObject);
            }
        }

        return null;
    }

    private static bool IsHit(Graphic graphic, ScreenRay ray)
        => graphic.IsPointerTarget && ray.TryIntersect(graphic.Transform, out var local)
            && graphic.RectTransform.Rect.Contains(local) && graphic.IsHit(local) && IsReachable(graphic, ray);

    /// <summary>Whether pointers can hit the graphic here: no canvas group above it may let them pass through, and no mask may hide this point.</summary>
    private static bool IsReachable(Graphic graphic, ScreenRay ray)
    {
        var asksMasks = graphic.IsMaskable;
        var asksGroups = true;
        var isMasked = false;
        var isInside = true;
        for (Transform? at = graphic.Transform; at is not null; at = at.Parent)
        {
            var startsAnew = false;
            foreach (var component in at.SceneObject.Components)
            {
                if (!component.IsRunning)
                    continue;
                switch (component)
                {
                    case CanvasGroup group when asksGroups:
                        if (!group.BlocksPointers)
                            return false;
                        asksGroups = !group.IgnoresParents;
                        break;
                    case Mask when asksMasks && at != graphic.Transform && at is RectTransform area:
                        isMasked = true;
                        isInside &= ray.TryIntersect(at, out var local) && area.Rect.Contains(local);
                        break;
                    case Canvas { OverridesSorting: true }:
                        startsAnew = true;
                        break;
                }
            }

            asksMasks &= !startsAnew;
        }

        return !isMasked || isInside != graphic.ShowsOutsideMasks;
    }
}

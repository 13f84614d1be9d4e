namespace Pavik.Players;

/// <summary>Finds out how to scroll a list so that a finger reaches something in it that asks for a tap.</summary>
public static class ListScrollPlanner
{
    // The longest pull of the finger, as a share of the list's visible part.
    private const float MaxDragShare = 0.8f;

    /// <summary>Returns from where to where a finger has to drag the list, or null if dragging wouldn't help.</summary>
    public static (Vector2 From, Vector2 To)? FindDrag(SceneObject target)
    {
        if (target is not { ActiveInHierarchy: true, Transform: RectTransform } || !TapHitTest.IsScrolledOutOfView(target.Transform))
            return null;
        if (target.Transform.GetComponentInParent<ScrollView>()?.Viewport is not { } view)
            return null;
        var camera = target.Transform.GetComponentInParent<Canvas>()?.ViewingCamera;
        var (middle, low, high) = (ToScreenPosition(view.Rect.Center), ToScreenPosition(view.Rect.Min), ToScreenPosition(view.Rect.Max));
        var at = camera?.WorldToScreen(target.Transform.Position) ?? target.Transform.Position;
        var most = (high - low) * MaxDragShare;
        var way = Vector2.Clamp(middle - new Vector2(at.X, at.Y), -most, most);
        // The pull is centred on the visible part, so that it begins and ends inside the list.
        return way.Length() < 1 ? null : (middle - (way / 2), middle + (way / 2));

        Vector2 ToScreenPosition(Vector2 local)
        {
            var place = Vector3.Transform(new Vector3(local, 0), view.WorldMatrix);
            var seen = camera?.WorldToScreen(place) ?? place;
            return new Vector2(seen.X, seen.Y);
        }
    }
}

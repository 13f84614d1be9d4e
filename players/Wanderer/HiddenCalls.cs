namespace Pavik.Players;

/// <summary>What calls from where a list has to be pulled to.</summary>
public static class HiddenCalls
{
    // Of what the list shows.
    private const float LongestPull = 0.8f;

    /// <summary>From where to where a finger pulls it closer; none where that is of no use.</summary>
    public static (Vector2 From, Vector2 To)? FindPull(SceneObject target)
    {
        if (target is not { ActiveInHierarchy: true, Transform: RectTransform } || !Finger.CanPullIntoView(target.Transform) || target.Transform.GetComponentInParent<ScrollView>()?.View is not { } view)
            return null;
        var camera = target.Transform.GetComponentInParent<Canvas>()?.ViewingCamera;
        var (middle, low, high) = (OnScreen(view.Rect.Center), OnScreen(view.Rect.Min), OnScreen(view.Rect.Max));
        var at = camera?.WorldToScreen(target.Transform.Position) ?? target.Transform.Position;
        var most = (high - low) * LongestPull;
        var way = Vector2.Clamp(middle - new Vector2(at.X, at.Y), -most, most);
        // It begins where there is room for it.
        return way.Length() < 1 ? null : (middle - (way / 2), middle + (way / 2));

        Vector2 OnScreen(Vector2 local)
        {
            var place = Vector3.Transform(new Vector3(local, 0), view.World);
            var seen = camera?.WorldToScreen(place) ?? place;
            return new Vector2(seen.X, seen.Y);
        }
    }
}

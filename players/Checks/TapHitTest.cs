namespace Pavik.Players;

/// <summary>Finds out which parts of the interface a finger can reach. Parts that are covered or off the screen can't be reached.</summary>
public static class TapHitTest
{
    // The places of an object where a tap is tried, as shares of its width and height, the middle first.
    private static readonly float[] TapPositionShares = [0.5f, 0.25f, 0.75f, 0.05f, 0.95f];

    /// <summary>A place on the screen where a tap reaches that object; null if something else would get the tap everywhere.</summary>
    public static Vector2? FindTapPosition(SceneObject target)
    {
        foreach (var y in TapPositionShares)
        {
            foreach (var x in TapPositionShares)
            {
                var point = InterfaceHitTest.GetScreenPoint(target.RectTransform, new Vector2(x, y));
                if (InterfaceHitTest.ScreenArea.Contains(point) && FindTapHandler(InterfaceHitTest.FindFrontmost(point)) == target)
                    return point;
            }
        }

        return null;
    }

    /// <summary>Finds what a tap on the middle of the target clicks: the target or a parent that handles clicks; null if something is in the way.</summary>
    public static SceneObject? FindClickedObject(SceneObject target)
    {
        var front = InterfaceHitTest.FindFrontmost(InterfaceHitTest.GetScreenPoint(target.RectTransform, new Vector2(0.5f)));
        return EventKinds.Click.FindHandler(front) is { } clicked && clicked == EventKinds.Click.FindHandler(target) ? clicked : null;
    }

    /// <summary>Whether the object lies in a list, outside of the part that the list shows now.</summary>
    public static bool IsScrolledOutOfView(Transform target)
    {
        if (target.GetComponentInParent<ScrollView>() is not { IsRunning: true, Viewport: { } view })
            return false;
        var place = view.ToLocalPoint(target.Position);
        return !view.Rect.Contains(new Vector2(place.X, place.Y));
    }

    // Text fields have no handler for clicks, but one for the finger that comes down.
    private static SceneObject? FindTapHandler(SceneObject? front) => EventKinds.Click.FindHandler(front) ?? EventKinds.Down.FindHandler(front);
}

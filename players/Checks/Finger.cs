namespace Pavik.Players;

/// <summary>Finds where a finger reaches the interface: what is covered, or off the screen, is out of reach.</summary>
public static class Finger
{
    // Shares of an object's width and height, the middle first.
    private static readonly float[] Shares = [0.5f, 0.25f, 0.75f, 0.05f, 0.95f];

    /// <summary>Where on the screen a tap comes to that object; none when it comes to something else everywhere.</summary>
    public static Vector2? FindPlace(SceneObject target)
    {
        foreach (var y in Shares)
        {
            foreach (var x in Shares)
            {
                var point = InterfaceHits.PointOf(target.RectTransform, new Vector2(x, y));
                if (InterfaceHits.ScreenArea.Contains(point) && FindAnswer(InterfaceHits.FindFront(point)) == target)
                    return point;
            }
        }

        return null;
    }

    /// <summary>What a tap on the middle of that object clicks: itself, or what it is a part of; none when something else is in the way.</summary>
    public static SceneObject? FindClicked(SceneObject target)
    {
        var front = InterfaceHits.FindFront(InterfaceHits.PointOf(target.RectTransform, new Vector2(0.5f)));
        return EventKinds.Click.FindHandler(front) is { } clicked && clicked == EventKinds.Click.FindHandler(target) ? clicked : null;
    }

    /// <summary>It stands in a list that can be pulled, outside of what that shows now.</summary>
    public static bool CanPullIntoView(Transform target)
        => target.GetComponentInParent<ScrollView>() is { IsRunning: true, View: { } view } && view.ToLocalPoint(target.Position) is var place && !view.Rect.Contains(new Vector2(place.X, place.Y));

    // Fields to type in take the finger as it comes down.
    private static SceneObject? FindAnswer(SceneObject? front) => EventKinds.Click.FindHandler(front) ?? EventKinds.Down.FindHandler(front);
}

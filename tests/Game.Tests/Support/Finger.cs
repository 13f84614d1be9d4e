namespace Pavik.Game.Tests;

/// <summary>Touches the interface where a player sees it: what is covered, or off the screen, is out of reach.</summary>
internal static class Finger
{
    private static readonly Rect Screen = new(0, 0, FrameData.Width, FrameData.Height);

    // Shares of an object's width and height, the middle first.
    private static readonly float[] Shares = [0.5f, 0.25f, 0.75f, 0.05f, 0.95f];

    /// <summary>Where on the screen a tap comes to that object; none when it comes to something else everywhere.</summary>
    public static Vector2? FindPlace(SceneObject target)
    {
        var (rect, camera) = (target.RectTransform.Rect, target.GetComponentInParent<Canvas>()?.ViewingCamera);
        foreach (var y in Shares)
        {
            foreach (var x in Shares)
            {
                var place = Vector3.Transform(new Vector3(rect.X + (x * rect.Width), rect.Y + (y * rect.Height), 0), target.Transform.World);
                var seen = camera?.WorldToScreen(place) ?? place;
                var point = new Vector2(seen.X, seen.Y);
                if (Screen.Contains(point) && FindAnswer(InterfaceHits.FindFront(point)) == target)
                    return point;
            }
        }

        return null;
    }

    /// <summary>It stands in a list that can be pulled, outside of what that shows now.</summary>
    public static bool CanPullIntoView(Transform target)
        => target.GetComponentInParent<ScrollView>() is { IsRunning: true, View: { } view } && view.ToLocalPoint(target.Position) is var place && !view.Rect.Contains(new Vector2(place.X, place.Y));

    // Fields to type in take the finger as it comes down.
    private static SceneObject? FindAnswer(SceneObject? front) => EventKinds.Click.FindHandler(front) ?? EventKinds.Down.FindHandler(front);

    public static void Tap(this GameRun run, SceneObject target)
    {
        var place = FindPlace(target) ?? throw new InvalidOperationException($"No finger reaches '{target.Name}'.");
        run.Frame(1, new InputEvent(InputKind.Down, new Vector2(place.X, FrameData.Height - place.Y), 1));
        run.Frame(1, new InputEvent(InputKind.Up, Finger: 1));
    }
}

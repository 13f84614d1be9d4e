namespace Proj_pavik;

/// <summary>The walls of one maze. Their rows fall into place each time the maze is shown.</summary>
public sealed class MazeData : Component
{
    private const float FallHeight = 300;
    private const float MaxFallSeconds = 2;
    private const float FallSecondsSpread = 1.8f;
    private const float ArrowSeconds = 3;

    /// <summary>The finish line lies above the middle of the maze, by this distance and half of <see cref="size"/>.</summary>
    public float y;
    public float x;

    /// <summary>The size of a cell.</summary>
    public int size;
    public int row;

    // The last two children of this object: arrows that show the way.
    private SceneObject? jiantou1;
    private SceneObject? jiantou2;

    protected override void OnEnabled()
    {
        var parts = new List<Transform>();
        for (var part = Transform.FirstChild; part is not null; part = part.NextSibling)
            parts.Add(part);
        if (parts.Count == 0)
            return;
        jiantou1 = parts[^1].SceneObject;
        jiantou2 = parts.ElementAtOrDefault(parts.Count - 2)?.SceneObject;
        SetArrowsVisible(false);
        var top = parts[0].LocalPosition.Y;
        foreach (var part in parts)
        {
            var end = part.LocalPosition.Y;
            var place = MathF.Round((top - end) * 10 / (Math.Max(1, size) * 3.2f));
            part.LocalPosition = new Vector3(part.LocalPosition.X, end + FallHeight, 0);
            part.TweenLocalY(end, Math.Max(0, MaxFallSeconds - (FallSecondsSpread / Math.Max(1, row) * place))).Ease(Easing.CubicIn);
        }

        StartRoutine(ShowArrowsBriefly());
    }

    private System.Collections.IEnumerator ShowArrowsBriefly()
    {
        yield return Wait.Seconds(MaxFallSeconds);
        SetArrowsVisible(true);
        yield return Wait.Seconds(ArrowSeconds);
        SetArrowsVisible(false);
    }

    private void SetArrowsVisible(bool isShown)
    {
        jiantou1?.SetActive(isShown);
        jiantou2?.SetActive(isShown);
    }
}

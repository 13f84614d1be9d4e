namespace Pavik.Bench;

/// <summary>The home screen under somebody's finger.</summary>
internal static class HomeMeasurement
{
    private const int FramesUntilRest = 240;
    private const float Reach = 900;
    private const float RadiansAFrame = 0.05f;

    private static readonly Vector2 Planet = new(540, 747);

    /// <summary>Pulls the planets to and fro, so far that the next ones come in. The game's clocks, which write a few bytes each second, stand still.</summary>
    public static Action PrepareDrag()
    {
        new FlownGame().Rest(FramesUntilRest);
        UpdateManager.Instance.SceneObject.SetActive(false);
        var input = new InputEvent[1];
        var frame = 0;
        return () =>
        {
            input[0] = new InputEvent(frame == 0 ? InputKind.Down : InputKind.Move, Planet with { X = Planet.X + Reach / 2 * MathF.Sin(frame * RadiansAFrame) }, 1);
            frame++;
            Runtime.Current.RunFrame(input);
        };
    }
}

namespace Pavik.Players;

/// <summary>A simulated player's finger. It works in any program that can run the game's frames.</summary>
/// <param name="run">Runs one frame of the game with that input.</param>
public sealed class TouchSimulator(Action<InputEvent[]> run)
{
    public void RunIdleFrames(int frames)
    {
        for (var i = 0; i < frames; i++)
            run([]);
    }

    /// <returns>Whether the condition came true within this number of frames.</returns>
    public bool RunUntil(Func<bool> condition, int frames)
    {
        for (var i = 0; i < frames && !condition(); i++)
            run([]);
        return condition();
    }

    /// <summary>Taps the same place several times in quick succession.</summary>
    public void Tap(Vector2 place, int times)
    {
        for (var i = 0; i < times; i++)
            Tap(place);
    }

    /// <summary>Pulls the finger from one place to another.</summary>
    public void Drag(Vector2 from, Vector2 to)
    {
        const int Steps = 4;
        run([new InputEvent(InputKind.PointerDown, ToInputPosition(from), 1)]);
        for (var i = 1; i <= Steps; i++)
            run([new InputEvent(InputKind.PointerMove, ToInputPosition(Vector2.Lerp(from, to, (float)i / Steps)), 1)]);
        run([new InputEvent(InputKind.PointerUp, FingerId: 1)]);
    }

    /// <param name="place">Where on the screen, from the lower left.</param>
    public void Tap(Vector2 place)
    {
        run([new InputEvent(InputKind.PointerDown, ToInputPosition(place), 1)]);
        run([new InputEvent(InputKind.PointerUp, FingerId: 1)]);
    }

    private static Vector2 ToInputPosition(Vector2 place) => new(place.X, FrameData.Height - place.Y);
}

namespace Pavik.Game.Tests;

/// <summary>The finger of a player who needs no test's help, whoever runs the frames.</summary>
/// <param name="run">Runs one frame of the game with that input.</param>
internal sealed class Hand(Action<InputEvent[]> run)
{
    public void Rest(int frames)
    {
        for (var i = 0; i < frames; i++)
            run([]);
    }

    /// <returns>Whether it came true within so many frames.</returns>
    public bool RestUntil(Func<bool> condition, int frames)
    {
        for (var i = 0; i < frames && !condition(); i++)
            run([]);
        return condition();
    }

    /// <param name="place">Where on the screen, from the lower left.</param>
    public void Tap(Vector2 place)
    {
        run([new InputEvent(InputKind.Down, new Vector2(place.X, FrameData.Height - place.Y), 1)]);
        run([new InputEvent(InputKind.Up, Finger: 1)]);
    }
}

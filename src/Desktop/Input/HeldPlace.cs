namespace Pavik.Desktop;

/// <summary>Where the mouse or a finger lies on the play field. While the mouse or finger is down, this place follows only the player's hand, not a window that moves or changes its size.</summary>
internal sealed class HeldPlace
{
    private bool isHeld;
    private bool isAstray;
    private Vector2 last;
    private Vector2 shift;

    /// <param name="place">The place on the field, calculated from where the window is now.</param>
    public Vector2 Follow(InputKind kind, Vector2 place)
    {
        if (kind != InputKind.Move)
        {
            isHeld = kind == InputKind.Down;
            isAstray = false;
            shift = Vector2.Zero;
        }
        else if (isAstray)
        {
            isAstray = false;
            shift = last - place;
        }

        last = place + shift;
        return last;
    }

    /// <summary>To be called when the window has moved: the next place then does not count as a movement of the hand.</summary>
    public void LoseWindow() => isAstray = isHeld;
}

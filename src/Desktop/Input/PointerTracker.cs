namespace Pavik.Desktop;

/// <summary>
/// Where the mouse or a finger lies on the play field.
/// While it is down, this place follows only the player's hand, not a window that moves or changes its size.
/// </summary>
internal sealed class PointerTracker
{
    private bool isHeld;
    private bool hasWindowMoved;
    private Vector2 lastPosition;
    private Vector2 windowMoveOffset;

    /// <param name="place">The place on the field, calculated from where the window is now.</param>
    public Vector2 UpdatePosition(InputKind kind, Vector2 place)
    {
        if (kind != InputKind.PointerMove)
        {
            isHeld = kind == InputKind.PointerDown;
            hasWindowMoved = false;
            windowMoveOffset = Vector2.Zero;
        }
        else if (hasWindowMoved)
        {
            hasWindowMoved = false;
            windowMoveOffset = lastPosition - place;
        }

        lastPosition = place + windowMoveOffset;
        return lastPosition;
    }

    /// <summary>To be called when the window has moved: the next place then does not count as a movement of the hand.</summary>
    public void OnWindowMoved() => hasWindowMoved = isHeld;
}

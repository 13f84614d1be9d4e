namespace Pavik.Desktop;

/// <summary>Where the mouse or a finger lies on the play field. What is held goes only as the hand does, also when the window moves or changes its size below it.</summary>
internal sealed class HeldPlace
{
    private bool isHeld;
    private bool isAstray;
    private Vector2 last;
    private Vector2 shift;

    /// <param name="place">Where the window has it now.</param>
    public Vector2 Follow(InputKind kind, Vector2 place)
    {
        if (kind != InputKind.Move)
            (isHeld, isAstray, shift) = (kind == InputKind.Down, false, Vector2.Zero);
        else if (isAstray)
            (isAstray, shift) = (false, last - place);
        return last = place + shift;
    }

    /// <summary>The window is no longer where it was, so the next place tells nothing of the hand.</summary>
    public void LoseWindow() => isAstray = isHeld;
}

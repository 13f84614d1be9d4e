namespace Proj_pavik.UI.MainMenu;

/// <summary>Measures how far the player drags a finger over the screen.</summary>
internal sealed class DragTracker
{
    private Vector2? startPosition;

    /// <summary>Returns how many pixels the finger is from where it touched the screen; null while nothing is pressed. To be called every frame.</summary>
    public float? UpdateDistance()
    {
        if (!Input.IsMouseDown)
            startPosition = null;
        else
            startPosition ??= Input.MousePosition;
        return startPosition is { } place ? Vector2.Distance(Input.MousePosition, place) : null;
    }
}

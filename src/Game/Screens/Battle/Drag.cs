namespace Proj_pavik.UI.MainMenu;

/// <summary>Measures how far the player drags a finger over the screen.</summary>
internal sealed class Drag
{
    private Vector2? start;

    /// <summary>Returns how many pixels the finger is from where it touched the screen; null while nothing is pressed. To be called every frame.</summary>
    public float? Follow()
    {
        if (!Input.IsMouseDown)
            start = null;
        else
            start ??= Input.MousePosition;
        return start is { } place ? Vector2.Distance(Input.MousePosition, place) : null;
    }
}

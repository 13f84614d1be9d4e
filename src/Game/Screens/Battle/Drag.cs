namespace Proj_pavik.UI.MainMenu;

/// <summary>Follows the finger that steers.</summary>
internal sealed class Drag
{
    private Vector2? start;

    /// <summary>To be called every frame: how far the finger lies from where it came down, in pixels; none while nothing is pressed.</summary>
    public float? Follow()
    {
        if (!Input.IsMouseDown)
            start = null;
        else
            start ??= Input.MousePosition;
        return start is { } place ? Vector2.Distance(Input.MousePosition, place) : null;
    }
}

namespace Ferrox;

/// <summary>Tells whether a point of the screen belongs to the interface.</summary>
public sealed class ClickIsOverUI
{
    public static readonly ClickIsOverUI Instance = new();

    private ClickIsOverUI() { }

    /// <summary>Whether the interface is at this point. Also true without an event system, so that nothing behind the interface is clicked.</summary>
    public bool IsPointerOverUIObject(Vector2 position) => EventSystem.Current?.IsOverInterface(position) ?? true;

    /// <summary>Whether a graphic of this canvas is at this point.</summary>
    public bool IsPointerOverUIObject(Canvas canvas, Vector2 position) => EventSystem.Current?.IsOverCanvas(position, canvas) ?? false;
}

namespace Ferrox;

/// <summary>Tells whether a point of the screen belongs to the interface.</summary>
public sealed class ClickIsOverUI
{
    public static readonly ClickIsOverUI Instance = new();

    private ClickIsOverUI() { }

    /// <summary>Whether a part of the interface is at this point. Also true while there is no event system, so that nothing behind the interface reacts to the click.</summary>
    public bool IsPointerOverUIObject(Vector2 position) => EventSystem.Current?.IsOverInterface(position) ?? true;

    /// <summary>Whether a graphic of this canvas is at this point.</summary>
    public bool IsPointerOverUIObject(Canvas canvas, Vector2 position) => EventSystem.Current?.IsOverCanvas(position, canvas) ?? false;
}

namespace Ferrox;

/// <summary>Tells whether a point of the screen belongs to the interface.</summary>
public sealed class ClickIsOverUI
{
    public static readonly ClickIsOverUI Instance = new();

    private ClickIsOverUI() { }

    /// <summary>True also while no event system runs: then nothing behind the interface may take the click either.</summary>
    public bool IsPointerOverUIObject(Vector2 position) => EventSystem.Current?.IsOverInterface(position) ?? true;

    /// <summary>Looks at the graphics of that canvas alone.</summary>
    public bool IsPointerOverUIObject(Canvas canvas, Vector2 position) => EventSystem.Current?.IsOverCanvas(position, canvas) ?? false;
}

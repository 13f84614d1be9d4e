namespace Pavik.Engine;

/// <summary>A finger or the mouse on a panel; it belongs to the control on which it began.</summary>
internal sealed class GuiPress(int finger)
{
    public int FingerId => finger;

    /// <summary>The control on which the press began; null when it has gone meanwhile.</summary>
    public GuiNode? Node { get; set; }

    /// <summary>Where on the screen the press began, and where it is now.</summary>
    public Vector2 StartPosition { get; set; }

    public Vector2 Position { get; set; }

    /// <summary>Where the press began, and where it is now, from the control's upper left.</summary>
    public Vector2 LocalStartPosition { get; set; }

    public Vector2 LocalPosition { get; set; }

    public float NodeScaleAtStart { get; set; } = 1;

    /// <summary>How far the press has moved since it began, in the units that the control had then, y down.</summary>
    public Vector2 TotalDelta { get; set; }

    /// <summary>How far the press has moved since the last frame, in the control's units, y down.</summary>
    public Vector2 Delta { get; set; }

    public TouchPhase Phase { get; set; }

    /// <summary>Whether the finger or mouse is over the control now.</summary>
    public bool IsOverNode { get; set; }

    /// <summary>If the press drags the thumb of a slider or scroll bar: where the thumb was at first, from 0 to 1, and how long its whole way is.</summary>
    public float ThumbStartShare { get; set; }

    public float ThumbTravelDistance { get; set; }

    public bool HasEnded => Phase is TouchPhase.Ended or TouchPhase.Canceled;

    public bool IsClick => Phase == TouchPhase.Ended && IsOverNode;
}

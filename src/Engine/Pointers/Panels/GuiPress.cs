namespace Pavik.Engine;

/// <summary>A finger or the mouse on a panel; it belongs to the control on which it began.</summary>
internal sealed class GuiPress(int finger)
{
    public int Finger => finger;

    /// <summary>None when the control has gone meanwhile.</summary>
    public GuiNode? Node { get; set; }

    /// <summary>Where it began and where it is on the screen.</summary>
    public Vector2 Begin { get; set; }

    public Vector2 Position { get; set; }

    /// <summary>The same from the control's upper left.</summary>
    public Vector2 Start { get; set; }

    public Vector2 Point { get; set; }

    public float StartScale { get; set; } = 1;

    /// <summary>Since it began, in the control's units of that time, y down.</summary>
    public Vector2 Moved { get; set; }

    /// <summary>Since the last frame, in the control's units, y down.</summary>
    public Vector2 Delta { get; set; }

    public TouchPhase Phase { get; set; }

    /// <summary>Whether it is on its control now.</summary>
    public bool IsOn { get; set; }

    /// <summary>Where the thumb was on its way that it drags, and how long that way was.</summary>
    public float ThumbShare { get; set; }

    public float ThumbWay { get; set; }

    public bool IsOver => Phase is TouchPhase.Ended or TouchPhase.Canceled;

    public bool IsClick => Phase == TouchPhase.Ended && IsOn;
}

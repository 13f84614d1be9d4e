namespace Pavik.Engine;

/// <summary>One finger on the screen, or the pressed mouse, measured from the lower left.</summary>
/// <param name="Finger">0 for the mouse; stays the same from press to release.</param>
/// <param name="Delta">Moved since the last frame.</param>
public readonly record struct Touch(int Finger, Vector2 Position, Vector2 Delta, TouchPhase Phase)
{
    public bool IsOver => Phase is TouchPhase.Ended or TouchPhase.Canceled;
}

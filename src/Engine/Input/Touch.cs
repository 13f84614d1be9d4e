namespace Pavik.Engine;

/// <summary>One finger on the screen, or the pressed mouse, measured from the lower left.</summary>
/// <param name="FingerId">The number of the finger, which stays the same from press to release; 0 for the mouse.</param>
/// <param name="Delta">How far the finger or mouse has moved since the last frame.</param>
public readonly record struct Touch(int FingerId, Vector2 Position, Vector2 Delta, TouchPhase Phase)
{
    public bool HasEnded => Phase is TouchPhase.Ended or TouchPhase.Canceled;
}

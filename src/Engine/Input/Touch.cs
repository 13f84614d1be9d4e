namespace Pavik.Engine;

/// <summary>One finger on the screen, measured from the lower left.</summary>
public readonly record struct Touch(int Finger, Vector2 Position, Vector2 Delta, TouchPhase Phase);

namespace Pavik.Engine;

/// <summary>One thing a player did, in play-field units from the upper left (1080 x 1920).</summary>
/// <param name="Finger">0 for the mouse and the first finger.</param>
/// <param name="Text">A key's name, or typed text.</param>
/// <param name="IsOn">For focus and pause: gained, or minimised.</param>
public readonly record struct InputEvent(InputKind Kind, Vector2 Position = default, int Finger = 0, string Text = "", bool IsOn = false);

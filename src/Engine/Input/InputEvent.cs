namespace Pavik.Engine;

/// <summary>One thing a player did, in play-field units from the upper left (1080 x 1920).</summary>
/// <param name="Position">Of a press or move; releases happen where the finger was last. The wheel tells its turns in y, up positive.</param>
/// <param name="Finger">0 for the mouse; fingers on a screen count from 1.</param>
/// <param name="Text">A key's name, or typed text.</param>
/// <param name="IsOn">For focus and pause: gained, or minimised.</param>
public readonly record struct InputEvent(InputKind Kind, Vector2 Position = default, int Finger = 0, string Text = "", bool IsOn = false);

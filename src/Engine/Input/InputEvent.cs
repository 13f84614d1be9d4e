namespace Pavik.Engine;

/// <summary>One thing a player did, in play-field units from the upper left (1080 x 1920).</summary>
/// <param name="Position">
/// The place of a press or movement. A release needs none: it happens where the finger was last.
/// For the wheel, y tells how far it was turned, upwards positive.
/// </param>
/// <param name="FingerId">0 for the mouse; fingers on a screen count from 1.</param>
/// <param name="Text">A key's name, or typed text.</param>
/// <param name="IsOn">For a change of focus, whether the window has the focus now; for a pause, whether it is minimised now.</param>
public readonly record struct InputEvent(InputKind Kind, Vector2 Position = default, int FingerId = 0, string Text = "", bool IsOn = false);

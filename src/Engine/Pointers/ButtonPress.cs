namespace Pavik.Engine;

/// <summary>Where on the screen a finger has pressed a button, and when.</summary>
/// <param name="Time">As <see cref="Engine.Time.UnscaledNow"/> counts.</param>
public readonly record struct ButtonPress(Vector2 Place, float Time, int Frame);

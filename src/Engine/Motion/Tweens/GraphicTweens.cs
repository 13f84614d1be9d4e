/*
 * Builds tweens through Tween.To, with static functions that read and write the target passed to
 * them.
 */
namespace Pavik.Engine;

/// <summary>Tweens of colour and visibility.</summary>
public static class GraphicTweens
{
    public static Tween<Color> TweenColor(this Graphic target, Color end, float seconds)
        => Tween.To(target, end, seconds, static on => on.Color, static (on, value) => on.Color = value);

    /// <summary>
    /// Takes the colour afresh at each step and replaces its alpha, so changes to its other
    /// channels persist.
    /// </summary>
    public static Tween<float> TweenAlpha(this Graphic target, float end, float seconds)
        => Tween.To(target, end, seconds, static on => on.Color.A, static (on, value) => on.Color = on.Color.WithAlpha(value));

    public static Tween<float> TweenAlpha(this CanvasGroup target, float end, float seconds)
        => Tween.To(target, end, seconds, static on => on.Alpha, static (on, value) => on.Alpha = value);
}

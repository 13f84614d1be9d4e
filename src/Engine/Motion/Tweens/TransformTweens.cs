/*
 * Builds tweens of a transform's placement and size through Tween.To. The start is read when a
 * tween begins, not when it is made, so a delayed tween starts from whatever value it finds then.
 * Tweens of a single axis write the other axes back as they are at that moment, while the others
 * write the whole value.
 */
namespace Pavik.Engine;

/// <summary>Tweens of an object's position, rotation and scale.</summary>
public static class TransformTweens
{
    /// <summary>
    /// With the default QuadOut, half the time covers three quarters of the way: from X 0 to X 8,
    /// it stands at 6.
    /// </summary>
    public static Tween<Vector3> TweenPosition(this Transform target, Vector3 end, float seconds)
        => Tween.To(target, end, seconds, static on => on.Position, static (on, value) => on.Position = value);

    public static Tween<float> TweenY(this Transform target, float end, float seconds)
        => Tween.To(target, end, seconds, static on => on.Position.Y, static (on, value) => on.Position = on.Position with { Y = value });

    /// <summary>
    /// Writes all three axes at each step, so a TweenLocalX on the same target at the same time
    /// competes for X, and the later write in a frame stays.
    /// </summary>
    public static Tween<Vector3> TweenLocalPosition(this Transform target, Vector3 end, float seconds)
        => Tween.To(target, end, seconds, static on => on.LocalPosition, static (on, value) => on.LocalPosition = value);

    /// <summary>
    /// Can run together with TweenLocalY and TweenLocalZ, because each keeps the axes that the
    /// others have just written.
    /// </summary>
    public static Tween<float> TweenLocalX(this Transform target, float end, float seconds)
        => Tween.To(target, end, seconds, static on => on.LocalPosition.X, static (on, value) => on.LocalPosition = on.LocalPosition with { X = value });

    public static Tween<float> TweenLocalY(this Transform target, float end, float seconds)
        => Tween.To(target, end, seconds, static on => on.LocalPosition.Y, static (on, value) => on.LocalPosition = on.LocalPosition with { Y = value });

    public static Tween<float> TweenLocalZ(this Transform target, float end, float seconds)
        => Tween.To(target, end, seconds, static on => on.LocalPosition.Z, static (on, value) => on.LocalPosition = on.LocalPosition with { Z = value });

    /// <summary>Turns the shortest way to these angles, in degrees.</summary>
    public static Tween<Quaternion> TweenLocalRotation(this Transform target, Vector3 end, float seconds)
        => Tween.To(target, Rotations.FromEuler(end), seconds, static on => on.LocalRotation, static (on, value) => on.LocalRotation = value);

    public static Tween<Vector3> TweenScale(this Transform target, Vector3 end, float seconds)
        => Tween.To(target, end, seconds, static on => on.LocalScale, static (on, value) => on.LocalScale = value);

    /// <summary>
    /// Ends with the same number on all axes, whatever the proportions at the start: with 2, a
    /// scale of (1, 2, 1) becomes (2, 2, 2).
    /// </summary>
    public static Tween<Vector3> TweenScale(this Transform target, float end, float seconds) => target.TweenScale(new Vector3(end), seconds);

    /// <summary>
    /// Going from 1 to -1 mirrors the object and passes through 0 on the way, where it has no
    /// width.
    /// </summary>
    public static Tween<float> TweenScaleX(this Transform target, float end, float seconds)
        => Tween.To(target, end, seconds, static on => on.LocalScale.X, static (on, value) => on.LocalScale = on.LocalScale with { X = value });

    public static Tween<Vector2> TweenAnchoredPosition(this RectTransform target, Vector2 end, float seconds)
        => Tween.To(target, end, seconds, static on => on.AnchoredPosition, static (on, value) => on.AnchoredPosition = value);

    /// <summary>
    /// Leaves Y to others, so a TweenAnchoredY with another duration or easing can run beside it.
    /// </summary>
    public static Tween<float> TweenAnchoredX(this RectTransform target, float end, float seconds)
        => Tween.To(target, end, seconds, static on => on.AnchoredPosition.X,
            static (on, value) => on.AnchoredPosition = on.AnchoredPosition with { X = value });

    public static Tween<float> TweenAnchoredY(this RectTransform target, float end, float seconds)
        => Tween.To(target, end, seconds, static on => on.AnchoredPosition.Y,
            static (on, value) => on.AnchoredPosition = on.AnchoredPosition with { Y = value });

    /// <summary>
    /// Width and height share one eased course and arrive together; with BackOut, a width going
    /// from 100 to 200 briefly reaches about 210.
    /// </summary>
    public static Tween<Vector2> TweenSizeDelta(this RectTransform target, Vector2 end, float seconds)
        => Tween.To(target, end, seconds, static on => on.SizeDelta, static (on, value) => on.SizeDelta = value);
}

namespace Proj_pavik;

/// <summary>One part of a window during the window's opening or closing animation.</summary>
internal sealed class MovingPart(RectTransform target, float seconds)
{
    // The moment when a part that swells has its largest size, as a share of the animation's duration.
    private const float Peak = 0.6f;

    private readonly Vector3 scale = target.LocalScale;
    private readonly CanvasGroup group = target.GetComponent<CanvasGroup>() ?? target.AddComponent<CanvasGroup>();
    private Vector2 place = target.AnchoredPosition;
    private Vector2 finalPosition = target.AnchoredPosition;

    public float Delay { get; init; }

    /// <summary>How far below its place the part starts.</summary>
    public float Rise { get; init; }

    /// <summary>The scale with which the part starts, and the largest one that it has for a moment before its normal size.</summary>
    public (float First, float Largest) OpeningScale { get; init; } = (1, 1);

    public bool Fades { get; init; } = true;

    public float End => Delay + seconds;

    public void Show(float time)
    {
        if (!target.IsAlive())
            return;
        // A layout or an update of the window may have moved the target during the animation.
        if (target.AnchoredPosition != finalPosition)
            place = target.AnchoredPosition;
        var share = Math.Clamp((time - Delay) / seconds, 0, 1);
        var eased = Easing.QuadOut.Apply(share);
        target.AnchoredPosition = finalPosition = place - new Vector2(0, Rise * (1 - eased));
        target.LocalScale = scale * GetScaleAt(share);
        if (Fades)
            group.Alpha = eased;
    }

    private float GetScaleAt(float share) => share < Peak
        ? float.Lerp(OpeningScale.First, OpeningScale.Largest, Easing.QuadOut.Apply(share / Peak))
        : float.Lerp(OpeningScale.Largest, 1, Easing.SineInOut.Apply((share - Peak) / (1 - Peak)));
}

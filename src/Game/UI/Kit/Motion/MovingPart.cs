namespace Proj_pavik;

/// <summary>One part of a window during the window's opening or closing animation.</summary>
internal sealed class MovingPart(RectTransform target, float seconds)
{
    // The moment when a part that swells has its largest size, as a share of the animation's duration.
    private const float PeakShare = 0.6f;

    private readonly Vector3 restScale = target.LocalScale;
    private readonly CanvasGroup canvasGroup = target.GetComponent<CanvasGroup>() ?? target.AddComponent<CanvasGroup>();
    private Vector2 restPosition = target.AnchoredPosition;
    private Vector2 lastShownPosition = target.AnchoredPosition;

    public float DelaySeconds { get; init; }

    /// <summary>How far below its place the part starts.</summary>
    public float RiseDistance { get; init; }

    /// <summary>The scale with which the part starts, and the largest one that it has for a moment before its normal size.</summary>
    public (float First, float Largest) OpeningScale { get; init; } = (1, 1);

    public bool Fades { get; init; } = true;

    public float EndSeconds => DelaySeconds + seconds;

    public void ShowAt(float time)
    {
        if (!target.IsAlive())
            return;
        // A layout or an update of the window may have moved the target during the animation.
        if (target.AnchoredPosition != lastShownPosition)
            restPosition = target.AnchoredPosition;
        var share = Math.Clamp((time - DelaySeconds) / seconds, 0, 1);
        var eased = Easing.QuadOut.Apply(share);
        target.AnchoredPosition = lastShownPosition = restPosition - new Vector2(0, RiseDistance * (1 - eased));
        target.LocalScale = restScale * GetScaleAt(share);
        if (Fades)
            canvasGroup.Alpha = eased;
    }

    private float GetScaleAt(float share) => share < PeakShare
        ? float.Lerp(OpeningScale.First, OpeningScale.Largest, Easing.QuadOut.Apply(share / PeakShare))
        : float.Lerp(OpeningScale.Largest, 1, Easing.SineInOut.Apply((share - PeakShare) / (1 - PeakShare)));
}

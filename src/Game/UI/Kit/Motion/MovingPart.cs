namespace Proj_pavik;

/// <summary>A part of a window on the way to where it stands.</summary>
internal sealed class MovingPart(RectTransform target, float seconds)
{
    // The share of the way at which something that swells is largest.
    private const float Peak = 0.6f;

    private readonly Vector3 scale = target.LocalScale;
    private readonly CanvasGroup group = target.GetComponent<CanvasGroup>() ?? target.AddComponent<CanvasGroup>();
    private Vector2 place = target.AnchoredPosition;
    private Vector2 shown = target.AnchoredPosition;

    public float Delay { get; init; }

    /// <summary>How far below its place it begins.</summary>
    public float Rise { get; init; }

    /// <summary>The size it begins with, and the one it has for a moment before its own.</summary>
    public (float First, float Largest) Swelling { get; init; } = (1, 1);

    public bool Fades { get; init; } = true;

    public float End => Delay + seconds;

    public void Show(float time)
    {
        if (!target.IsAlive())
            return;
        // A layout, or news for the window, may give it another place on its way.
        if (target.AnchoredPosition != shown)
            place = target.AnchoredPosition;
        var share = Math.Clamp((time - Delay) / seconds, 0, 1);
        var eased = Easing.QuadOut.Apply(share);
        target.AnchoredPosition = shown = place - new Vector2(0, Rise * (1 - eased));
        target.LocalScale = scale * SizeAt(share);
        if (Fades)
            group.Alpha = eased;
    }

    private float SizeAt(float share) => share < Peak
        ? float.Lerp(Swelling.First, Swelling.Largest, Easing.QuadOut.Apply(share / Peak))
        : float.Lerp(Swelling.Largest, 1, Easing.SineInOut.Apply((share - Peak) / (1 - Peak)));
}

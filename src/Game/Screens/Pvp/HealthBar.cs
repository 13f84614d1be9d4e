namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the health of a player as a line, which takes a second to reach its new length.</summary>
internal sealed class HealthBar(Text words, RectTransform line)
{
    private const float AnimationSeconds = 1;
    private const float FullHealthPercent = 100;

    private readonly Vector2 fullSize = line.SizeDelta;
    private float displayedPercent = FullHealthPercent;

    public void Show(float percent)
    {
        if (percent == displayedPercent)
            return;
        displayedPercent = percent;
        words.Content = $"{percent:0.#}%";
        line.TweenSizeDelta(fullSize with { X = fullSize.X * percent / FullHealthPercent }, AnimationSeconds);
    }
}

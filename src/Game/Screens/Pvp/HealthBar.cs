namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the health of a player as a line, which takes a second to reach its new length.</summary>
internal sealed class HealthBar(Text words, RectTransform line)
{
    private const float Seconds = 1;
    private const float FullHealthPercent = 100;

    private readonly Vector2 size = line.SizeDelta;
    private float displayedPercent = FullHealthPercent;

    public void Show(float percent)
    {
        if (percent == displayedPercent)
            return;
        displayedPercent = percent;
        words.Content = $"{percent:0.#}%";
        line.TweenSize(size with { X = size.X * percent / FullHealthPercent }, Seconds);
    }
}

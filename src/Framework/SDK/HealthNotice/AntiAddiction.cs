using System.Collections;

namespace VexaSDK;

/// <summary>A line that runs across a band at the edge of the screen, again and again.</summary>
public sealed class AntiAddiction : Component
{
    private const float SecondsAcross = 20;
    private const float EdgeHeight = 50;

    [TemplateField] private Text words = null!;

    /// <summary>As wide as the screen, and so far below its upper edge, or above the lower one.</summary>
    public void InitAntiAddiction(RectTransform screen, bool isTop, float offsetY)
    {
        var band = SceneObject.RectTransform;
        var notches = AppSetting.IsBangs && !AppSetting.IsPortrait ? 2 * AppSetting.BangsPixel : 0;
        band.SizeDelta = band.SizeDelta with { X = screen.Rect.Width + notches };
        band.AnchoredPosition = new Vector2(0, isTop ? offsetY : -(screen.Rect.Height - EdgeHeight + offsetY));
    }

    public void ShowAntiAddiction(string text, Color color)
    {
        (words.Content, words.Color) = (text, color);
        StartRoutine(Scroll());
    }

    // How long the line is turns out with the next frame.
    private IEnumerator Scroll()
    {
        yield return null;
        var line = words.RectTransform;
        line.TweenAnchoredX(-line.Rect.Width - SceneObject.RectTransform.Rect.Width, SecondsAcross).Ease(Easing.Linear).Loop();
    }
}

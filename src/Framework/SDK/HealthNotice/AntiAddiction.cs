using System.Collections;

namespace VexaSDK;

/// <summary>A line of text that scrolls again and again through a band at the edge of the screen.</summary>
public sealed class AntiAddiction : Component
{
    private const float ScrollSeconds = 20;
    private const float BandHeight = 50;

    [TemplateField] private Text noticeText = null!;

    /// <summary>Makes the band as wide as the screen, and places it at this distance from the upper or the lower edge.</summary>
    public void InitAntiAddiction(RectTransform screen, bool isTop, float offsetY)
    {
        var band = SceneObject.RectTransform;
        var notches = AppSetting.IsBangs && !AppSetting.IsPortrait ? 2 * AppSetting.BangsPixel : 0;
        band.SizeDelta = band.SizeDelta with { X = screen.Rect.Width + notches };
        band.AnchoredPosition = new Vector2(0, isTop ? offsetY : -(screen.Rect.Height - BandHeight + offsetY));
    }

    public void ShowAntiAddiction(string text, Color color)
    {
        noticeText.Content = text;
        noticeText.Color = color;
        StartRoutine(Scroll());
    }

    // The width of the text is known only in the next frame.
    private IEnumerator Scroll()
    {
        yield return null;
        var line = noticeText.RectTransform;
        line.TweenAnchoredX(-line.Rect.Width - SceneObject.RectTransform.Rect.Width, ScrollSeconds).Ease(Easing.Linear).Loop();
    }
}

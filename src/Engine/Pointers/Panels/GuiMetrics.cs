namespace Pavik.Engine;

/// <summary>Measures what controls show.</summary>
internal static class GuiMetrics
{
    /// <summary>The height of an icon beside a text: it is as high as a line.</summary>
    public static float GetLineHeight(GuiStyle style) => style.TextFormat.FontSize * 1.2f;

    public static float GetIconWidth(GuiContent content, GuiStyle style)
        => content.Icon is { } icon ? GetLineHeight(style) * icon.Size.X / icon.Size.Y : 0;

    public static float GetIconGap(GuiContent content, GuiStyle style)
        => content.Icon is null || string.IsNullOrEmpty(content.Text) ? 0 : style.TextFormat.FontSize * 0.3f;

    /// <summary>The size of a control whose text is this large.</summary>
    public static Vector2 GetControlSize(GuiContent content, GuiStyle style, Vector2 text)
        => new Vector2(GetIconWidth(content, style) + GetIconGap(content, style) + text.X, Math.Max(text.Y, GetLineHeight(style))) + style.Padding * 2;
}

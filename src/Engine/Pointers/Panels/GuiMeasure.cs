namespace Pavik.Engine;

/// <summary>Measures what controls show.</summary>
internal static class GuiMeasure
{
    /// <summary>The height of an icon beside a text: it is as high as a line.</summary>
    public static float IconHeight(GuiStyle style) => style.Text.FontSize * 1.2f;

    public static float IconWidth(GuiContent content, GuiStyle style)
        => content.Icon is { } icon ? IconHeight(style) * icon.Size.X / icon.Size.Y : 0;

    public static float IconGap(GuiContent content, GuiStyle style)
        => content.Icon is null || string.IsNullOrEmpty(content.Text) ? 0 : style.Text.FontSize * 0.3f;

    /// <summary>The size of a control whose text is this large.</summary>
    public static Vector2 SizeAround(GuiContent content, GuiStyle style, Vector2 text)
        => new Vector2(IconWidth(content, style) + IconGap(content, style) + text.X, Math.Max(text.Y, IconHeight(style))) + style.Padding * 2;
}

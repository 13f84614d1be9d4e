using System.Runtime.CompilerServices;

namespace Pavik.Engine;

/// <summary>Measures what controls show; remembers texts, for the same ones are asked for in every pass.</summary>
internal sealed class GuiMeasure
{
    private const int Places = 512;

    private readonly GuiText?[] texts = new GuiText?[Places];

    /// <summary>Of an icon beside a text, which is as high as a line.</summary>
    public static float IconHeight(GuiStyle style) => style.Text.FontSize * 1.2f;

    public static float IconWidth(GuiContent content, GuiStyle style)
        => content.Icon is { } icon ? IconHeight(style) * icon.Size.X / icon.Size.Y : 0;

    public static float IconGap(GuiContent content, GuiStyle style)
        => content.Icon is null || string.IsNullOrEmpty(content.Text) ? 0 : style.Text.FontSize * 0.3f;

    public Vector2 SizeOf(GuiContent content, GuiStyle style)
    {
        var text = content.Text ?? "";
        var place = (uint)(RuntimeHelpers.GetHashCode(text) ^ RuntimeHelpers.GetHashCode(style)) % Places;
        return SizeAround(content, style, (texts[place] ??= new GuiText()).Measure(text, style.Text));
    }

    /// <summary>The size of a control whose text is this large.</summary>
    public static Vector2 SizeAround(GuiContent content, GuiStyle style, Vector2 text)
        => new Vector2(IconWidth(content, style) + IconGap(content, style) + text.X, Math.Max(text.Y, IconHeight(style))) + style.Padding * 2;
}

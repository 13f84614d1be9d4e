namespace Pavik.Engine;

/// <summary>Measures what controls show.</summary>
internal static class GuiMeasure
{
    public static Vector2 SizeOf(GuiContent content, GuiStyle style) => style.Padding * 2;
}

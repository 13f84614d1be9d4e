namespace Pavik.Engine;

/// <summary>Immediate-mode panels, drawn over everything else; used from <see cref="Component.OnGui"/>.</summary>
/// <remarks>
/// Each frame has one pass, in which a control is drawn and answers at once: what is pressed goes by where the controls
/// stood in the last frame. Areas run from the screen's upper left, y down; of overlapping controls the later one is in front.
/// </remarks>
public static class Gui
{
    private static GuiSystem System => Runtime.Current.Gui;

    /// <summary>Text that pointers pass through.</summary>
    public static void Label(Rect area, string text, GuiStyle? style = null) => System.AddLabel(area, text, style ?? GuiStyle.Label);

    /// <summary>A background that keeps pointers from what lies behind.</summary>
    public static void Box(Rect area, string text = "", GuiStyle? style = null) => System.AddBox(area, text, style ?? GuiStyle.Box);

    /// <summary>True in the frame in which it is clicked.</summary>
    public static bool Button(Rect area, string text, GuiStyle? style = null) => System.AddButton(area, text, style ?? GuiStyle.Button);
}

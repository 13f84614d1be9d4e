namespace Pavik.Engine;

/// <summary>Immediate-mode panels, drawn over everything else; used from <see cref="Component.OnGui"/>.</summary>
/// <remarks>
/// Each frame has one pass, in which a control is drawn and answers at once: what is pressed goes by where the controls
/// stood in the last frame. Areas run from their container's upper left, y down; of overlapping controls the later one is in front.
/// What stands without an area is laid out once the pass is over: in columns below each other, in rows side by side.
/// </remarks>
public static class Gui
{
    private static GuiSystem System => Runtime.Current.Gui;

    /// <summary>What controls look like that name no style; the usual one again in each component's pass.</summary>
    public static GuiSkin Skin
    {
        get => System.Skin;
        set => System.Skin = value;
    }

    /// <summary>Enlarges the windows, areas and controls that follow, about the screen's upper left; 1 again in each component's pass.</summary>
    public static float Scale
    {
        get => System.Scale;
        set => System.Scale = value;
    }

    /// <summary>Where the control drawn last stood in the last frame, in its container; empty for one that is new.</summary>
    public static Rect LastArea => System.LastArea;

    /// <summary>Where somebody presses in the container that is open now, from its upper left; none while nobody does.</summary>
    public static Vector2? PressedPoint => System.PressedPoint;

    /// <summary>The presses on panels, which <see cref="Input"/> leaves out; from the screen's lower left, as there.</summary>
    public static IReadOnlyList<Touch> Touches => System.Input.Touches;

    /// <summary>Wherever the mouse is.</summary>
    public static Vector2 MousePosition => System.Input.HoverPosition;

    /// <summary>Turns over panels since the last frame, up positive.</summary>
    public static float Wheel => System.Input.Wheel;

    /// <summary>A titled panel with a column in it; the number tells windows apart.</summary>
    public static GuiScope Window(int number, Rect area, string title) => System.BeginWindow(number, area, title);

    /// <summary>How far this strip of the window was dragged since the last frame.</summary>
    public static Vector2 Dragged(Rect strip) => System.Dragged(strip);

    /// <summary>A column in a place of its own, beside all that is laid out; what reaches over its edges is cut off.</summary>
    public static GuiScope Area(Rect area, GuiStyle? style = null) => System.BeginArea(area, style);

    public static GuiScope Row(GuiStyle? style = null, GuiSize size = default) => System.BeginRow(style, size);

    public static GuiScope Column(GuiStyle? style = null, GuiSize size = default) => System.BeginColumn(style, size);

    /// <summary>A column, or with the horizontal axis alone a row, that can be larger than its place; moved by bars, the wheel, and whoever drags what is in it.</summary>
    public static GuiScope Scroll(ref Vector2 position, ScrollAxes axes = ScrollAxes.Vertical, GuiSize size = default) => System.BeginScroll(ref position, axes, size);

    /// <summary>Room along the row or column.</summary>
    public static void Space(float length) => System.AddSpace(length);

    /// <summary>Takes all the room that the row or column has left.</summary>
    public static void FlexibleSpace() => System.AddFlexibleSpace();

    /// <summary>Text that pointers pass through.</summary>
    public static void Label(GuiContent content, GuiStyle? style = null, GuiSize size = default) => System.AddLabel(null, content, style, size);

    /// <inheritdoc cref="Label(GuiContent, GuiStyle?, GuiSize)"/>
    public static void Label(Rect area, GuiContent content, GuiStyle? style = null) => System.AddLabel(area, content, style, default);

    /// <summary>True in the frame in which it is clicked.</summary>
    public static bool Button(GuiContent content, GuiStyle? style = null, GuiSize size = default) => System.AddButton(null, content, style, size);

    /// <inheritdoc cref="Button(GuiContent, GuiStyle?, GuiSize)"/>
    public static bool Button(Rect area, GuiContent content, GuiStyle? style = null) => System.AddButton(area, content, style, default);

    /// <summary>True in each frame in which it is held.</summary>
    public static bool RepeatButton(GuiContent content, GuiStyle? style = null, GuiSize size = default) => System.AddRepeatButton(content, style, size);

    /// <summary>Answers with the state after this frame's click.</summary>
    public static bool Toggle(bool isOn, GuiContent content, GuiStyle? style = null, GuiSize size = default) => System.AddToggle(isOn, content, style, size);

    /// <summary>Buttons in lines of so many columns, one of them chosen; answers with the one chosen after this frame's click.</summary>
    public static int Choice(int chosen, string[] texts, int columns, GuiStyle? style = null, GuiSize size = default) => System.AddChoice(chosen, texts, columns, style, size);

    /// <summary>A choice in one row.</summary>
    public static int Tabs(int chosen, string[] texts, GuiStyle? style = null, GuiSize size = default) => System.AddChoice(chosen, texts, texts.Length, style, size);

    /// <summary>From left to right; answers with the value after this frame's drag.</summary>
    public static float Slider(float value, float least, float most, GuiSize size = default) => System.AddSlider(value, least, most, size);

    /// <summary>One line to type in; while it is, keys and text reach nothing else. Answers with the text after this frame's typing.</summary>
    public static string TextField(string text, GuiStyle? style = null, GuiSize size = default) => System.AddTextField(text, style, size);
}

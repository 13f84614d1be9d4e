namespace Pavik.Engine;

/// <summary>Immediate-mode panels, drawn over everything else; used from <see cref="Component.OnGui"/>.</summary>
/// <remarks>
/// Each frame has one pass, in which the code of a panel runs once. Each call draws a control and returns at once what the player does with it;
/// what the player presses is decided by where the controls were in the last frame. Areas run from their container's upper left, y down;
/// if controls overlap, the later one is in front.
/// Controls without an area get their places at the end of the frame: below each other in columns, side by side in rows.
/// </remarks>
public static class Gui
{
    private static GuiSystem System => Runtime.Current.GuiSystem;

    /// <summary>The looks of controls that name no style; reset to the usual ones before each OnGui call.</summary>
    public static GuiSkin Skin
    {
        get => System.Skin;
        set => System.Skin = value;
    }

    /// <summary>The scale, about the screen's upper left, of the windows, areas and controls that follow; reset to 1 before each OnGui call.</summary>
    public static float Scale
    {
        get => System.Scale;
        set => System.Scale = value;
    }

    /// <summary>The place in its container that the control drawn last had in the last frame; empty for a new control.</summary>
    public static Rect LastControlArea => System.LastControlArea;

    /// <summary>The point that is being pressed in the container that is open now, from its upper left; null while there is no press.</summary>
    public static Vector2? PressedPoint => System.PressedPoint;

    /// <summary>The presses on panels, which <see cref="Input"/> leaves out. Their positions run from the screen's lower left.</summary>
    public static IReadOnlyList<Touch> Touches => System.Input.Touches;

    /// <summary>The position of the mouse, also while it is not over a panel.</summary>
    public static Vector2 MousePosition => System.Input.HoverPosition;

    /// <summary>How far the wheel was turned over panels since the last frame; upwards is positive.</summary>
    public static float WheelDelta => System.Input.WheelDelta;

    /// <summary>Opens a titled panel with a column in it. Each window needs a number of its own.</summary>
    public static GuiScope BeginWindow(int number, Rect area, string title) => System.BeginWindow(number, area, title);

    /// <summary>Returns how far the player has dragged the open window by this strip of it since the last frame. The caller has to move the window.</summary>
    public static Vector2 GetWindowDragDelta(Rect strip) => System.GetWindowDragDelta(strip);

    /// <summary>Opens a column with a fixed place, which the layout of rows and columns leaves alone; what reaches over its edges is cut off.</summary>
    public static GuiScope BeginArea(Rect area, GuiStyle? style = null) => System.BeginArea(area, style);

    public static GuiScope BeginRow(GuiStyle? style = null, GuiSize size = default) => System.BeginRow(style, size);

    public static GuiScope BeginColumn(GuiStyle? style = null, GuiSize size = default) => System.BeginColumn(style, size);

    /// <summary>
    /// Opens a column (a row, if only the horizontal axis is given) that can be larger than its place.
    /// The player moves it with scroll bars or the wheel, or by dragging its content.
    /// </summary>
    public static GuiScope BeginScrollView(ref Vector2 position, ScrollAxes axes = ScrollAxes.Vertical, GuiSize size = default)
        => System.BeginScroll(ref position, axes, size);

    /// <summary>Adds empty room to the row or column.</summary>
    public static void Space(float length) => System.AddSpace(length);

    /// <summary>Adds empty room that takes all that the row or column has left.</summary>
    public static void FlexibleSpace() => System.AddFlexibleSpace();

    /// <summary>Shows a text; pointers pass through it.</summary>
    public static void Label(GuiContent content, GuiStyle? style = null, GuiSize size = default) => System.AddLabel(null, content, style, size);

    /// <inheritdoc cref="Label(GuiContent, GuiStyle?, GuiSize)"/>
    public static void Label(Rect area, GuiContent content, GuiStyle? style = null) => System.AddLabel(area, content, style, default);

    /// <summary>Shows a button and returns true in the frame in which it is clicked.</summary>
    public static bool Button(GuiContent content, GuiStyle? style = null, GuiSize size = default) => System.AddButton(null, content, style, size);

    /// <inheritdoc cref="Button(GuiContent, GuiStyle?, GuiSize)"/>
    public static bool Button(Rect area, GuiContent content, GuiStyle? style = null) => System.AddButton(area, content, style, default);

    /// <summary>Shows a button and returns true in each frame in which it is held.</summary>
    public static bool RepeatButton(GuiContent content, GuiStyle? style = null, GuiSize size = default) => System.AddRepeatButton(content, style, size);

    /// <summary>Shows a toggle and returns its state after this frame's click, if there is one.</summary>
    public static bool Toggle(bool isOn, GuiContent content, GuiStyle? style = null, GuiSize size = default) => System.AddToggle(isOn, content, style, size);

    /// <summary>Shows buttons in lines of so many columns, one of them chosen, and returns the index of the one chosen after this frame's click.</summary>
    public static int Choice(int chosen, string[] texts, int columns, GuiStyle? style = null, GuiSize size = default)
        => System.AddChoice(chosen, texts, columns, style, size);

    /// <summary>The same as <see cref="Choice"/>, but in a single row.</summary>
    public static int Tabs(int chosen, string[] texts, GuiStyle? style = null, GuiSize size = default)
        => System.AddChoice(chosen, texts, texts.Length, style, size);

    /// <summary>Shows a slider, from left to right, and returns its value after this frame's drag.</summary>
    public static float Slider(float value, float least, float most, GuiSize size = default) => System.AddSlider(value, least, most, size);

    /// <summary>Shows a line to type in and returns its text after this frame's typing. While the player types, keys reach nothing else.</summary>
    public static string TextField(string text, GuiStyle? style = null, GuiSize size = default) => System.AddTextField(text, style, size);
}

/*
 * Restores the console's layout from the preferences in Initialize, and changes its size and scale
 * with sliders and preset buttons. The controls write straight to the console; OnUpdate compares
 * the console's layout with the values saved last and stores what differs, so changes from outside
 * this window are saved too. DebuggerSystem.I must be set before Initialize runs.
 */
namespace CommonGameModule.Debugger;

/// <summary>Changes the size of the console, and saves its layout for the next start.</summary>
public sealed class SettingsWindow : ScrollableDebuggerWindowBase
{
    private const float LabelWidth = 60;
    private const float ControlHeight = 40;
    private const float MinWindowSide = 100;
    private const float WindowMargin = 20;
    private const float MinScale = 0.5f;
    private const float MaxScale = 4;

    private static readonly GuiSize StepButtonSize = new(30, ControlHeight);

    /// <summary>
    /// The spans in Initialize and OnUpdate follow this order: 0 and 1 are the icon, 2 to 5 the
    /// window, 6 the scale. A new key needs a value at the same place in both, or the loops run
    /// past their ends.
    /// </summary>
    private static readonly string[] PreferenceKeys =
    [
        "Debugger.Icon.X", "Debugger.Icon.Y",
        "Debugger.Window.X", "Debugger.Window.Y", "Debugger.Window.Width", "Debugger.Window.Height", "Debugger.Window.Scale",
    ];

    /// <summary>
    /// These must lie between MinScale and MaxScale, because the slider row clamps the scale at the
    /// next draw.
    /// </summary>
    private static readonly (string Text, float Scale)[] ScalePresets =
        [("0.5x", 0.5f), ("1.0x", 1), ("1.5x", 1.5f), ("2.0x", 2), ("2.5x", 2.5f), ("3.0x", 3), ("3.5x", 3.5f), ("4.0x", 4)];

    // The layout as it was saved last, in the order of PreferenceKeys.
    private readonly float[] savedValues = new float[PreferenceKeys.Length];

    private static DebuggerSystem Console => DebuggerSystem.I!;

    public override void Initialize(object[] args)
    {
        var icon = DebuggerSystem.DefaultIconRect;
        var window = DebuggerSystem.DefaultWindowRect;
        // The fallbacks for keys without a saved value. The scale has to be read here, before the
        // console's own value is overwritten below.
        ReadOnlySpan<float> usual = [icon.X, icon.Y, window.X, window.Y, window.Width, window.Height, Console.WindowScale];
        for (var i = 0; i < PreferenceKeys.Length; i++)
            savedValues[i] = Preferences.GetFloat(PreferenceKeys[i], usual[i]);
        Console.WindowScale = savedValues[6];
        Console.IconRect = icon with { X = savedValues[0], Y = savedValues[1] };
        Console.WindowRect = new Rect(savedValues[2], savedValues[3], savedValues[4], savedValues[5]);
        Log.Info(Console.WindowRect.ToString());
    }

    public override void OnUpdate(float elapsed, float realElapsed)
    {
        var icon = Console.IconRect;
        var window = Console.WindowRect;
        ReadOnlySpan<float> present = [icon.X, icon.Y, window.X, window.Y, window.Width, window.Height, Console.WindowScale];
        for (var i = 0; i < PreferenceKeys.Length; i++)
        {
            // Exact comparison is enough, because savedValues holds the very number that was read
            // last. Moving the window sideways thus writes only its X.
            if (present[i] == savedValues[i])
                continue;
            savedValues[i] = present[i];
            Preferences.Set(PreferenceKeys[i], present[i]);
        }
    }

    protected override void DrawWindowContent()
    {
        Gui.Label("<b>Window Settings</b>");
        using (Gui.BeginColumn(Gui.Skin.Box))
        {
            using (Gui.BeginRow())
            {
                Gui.Label("Position:", ItemStyle, new GuiSize(LabelWidth));
                Gui.Space(TitleSpacing);
                Gui.Label("Drag window caption to move position.", ItemStyle);
            }

            var window = Console.WindowRect;
            // Math.Clamp throws if the lower limit exceeds the upper one, so the screen must
            // measure at least 120 each way. The result is written back at each draw: on a screen
            // 1280 wide, a window of 1900 shrinks to 1260.
            var width = DrawSliderRow("Width:", window.Width, step: 1, MinWindowSide, Screen.Width - WindowMargin);
            var height = DrawSliderRow("Height:", window.Height, step: 1, MinWindowSide, Screen.Height - WindowMargin);
            Console.WindowRect = window with { Width = width, Height = height };
            Console.WindowScale = DrawSliderRow("Scale:", Console.WindowScale, step: 0.01f, MinScale, MaxScale);
            using (Gui.BeginRow())
                foreach (var (text, scale) in ScalePresets)
                    if (Gui.Button(text, size: new GuiSize(Height: 60)))
                        Console.WindowScale = scale;
            // Has to come after the sliders, whose values stem from the old layout and would
            // otherwise overwrite the reset one.
            if (Gui.Button("Reset Layout", size: SmallButtonSize))
                Console.ResetLayout();
        }
    }

    /// <summary>Draws a row with a slider between two buttons, which change the value in small steps as long as they are held.</summary>
    private static float DrawSliderRow(string label, float value, float step, float least, float most)
    {
        using (Gui.BeginRow())
        {
            Gui.Label(label, ItemStyle, new GuiSize(LabelWidth, ControlHeight));
            if (Gui.RepeatButton("-", size: StepButtonSize))
                value -= step;
            value = Gui.Slider(value, least, most, new GuiSize(Height: ControlHeight));
            if (Gui.RepeatButton("+", size: StepButtonSize))
                value += step;
        }

        // Plus is applied after the slider and can pass the limit: at scale 4 it gives 4.01, which
        // becomes 4 again here.
        return Math.Clamp(value, least, most);
    }
}

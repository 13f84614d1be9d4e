/*
 * Draws the row of buttons that clear, filter, copy and save the log, and the switches for the
 * list's columns. Each switch button writes straight into its ReporterSwitch, which the settings
 * save later. Switches that change which lines pass the filter must be followed by
 * LogList.FilterLogs; the column switches need no such call, because LogListView reads them
 * whenever it draws. The counts, time, memory and frame rate appear as captions on the buttons.
 */
namespace CommonGameModule.Debugger;

/// <summary>The buttons above the log.</summary>
internal sealed class ReporterToolBar(ReporterWindow window, ReporterLook look, Images images)
{
    private readonly CachedNumberText secondsText = new("0");
    private readonly CachedNumberText memoryText = new("0");
    private readonly CachedNumberText infoCountText = new("0");
    private readonly CachedNumberText warningCountText = new("0");
    private readonly CachedNumberText errorCountText = new("0");
    /// <summary>
    /// ReporterPage computes the bar's height from the same unit plus the button margin, so a
    /// change here needs one there too.
    /// </summary>
    private readonly GuiSize buttonSize = new(look.LayoutUnit.X * 2, look.LayoutUnit.Y * 2);
    private Vector2 scrollPosition;

    private ReporterSettings Settings => window.Settings;

    public void Draw(Rect area)
    {
        // This skin stays set after Draw returns. LogListView then sets its own, and
        // ReporterWindow restores the earlier one after the page is drawn.
        Gui.Skin = look.SkinWithoutScrollBars;
        using (Gui.BeginArea(area))
        using (Gui.BeginScrollView(ref scrollPosition, ScrollAxes.Horizontal))
        {
            if (Gui.Button(new GuiContent("", images.clearImage, "Clear logs"), look.ButtonStyle, buttonSize))
                window.Clear();
            if (DrawSwitch(Settings.Collapse, new GuiContent("", images.collapseImage, "Collapse logs")))
                window.LogList.FilterLogs();
            DrawColumnSwitches();
            DrawLevelSwitches();
            if (Settings.HasCopyButton.IsOn && Gui.Button(new GuiContent("", images.copyImage, "Copy log to clipboard"), look.ButtonStyle, buttonSize))
                window.CopySelectedLog();
            if (Settings.HasSaveButton.IsOn && Gui.Button(new GuiContent("", images.saveLogsImage, "Save logs to device"), look.ButtonStyle, buttonSize))
                window.SaveLogs();
        }
    }

    private void DrawColumnSwitches()
    {
        if (Settings.HasAutoClearButton.IsOn)
            DrawSwitch(Settings.ClearOnNewSceneLoaded, new GuiContent("", images.clearOnNewSceneImage, "Clear logs on new scene loaded"));
        // Rounding down keeps the number the same for a whole second: 12.1 and 12.9 both give 12.
        if (Settings.HasTimeButton.IsOn)
            DrawSwitch(Settings.ShowTime, new GuiContent("", images.showTimeImage, "Show Hide Time"), secondsText.GetText(MathF.Floor(Time.RealSeconds)));
        if (Settings.HasSceneButton.IsOn)
            DrawSwitch(Settings.ShowScene, new GuiContent("", images.showSceneImage, "Show Hide Scene"), window.CurrentSceneName);
        if (Settings.HasMemoryButton.IsOn)
            DrawSwitch(
                Settings.ShowMemory, new GuiContent("", images.showMemoryImage, "Show Hide Memory"),
                memoryText.GetText(MathF.Floor(window.ManagedHeapMegabytes)));
        if (Settings.HasFpsButton.IsOn)
            DrawSwitch(Settings.ShowFps, new GuiContent("", images.showFpsImage, "Show Hide fps"), window.FpsText);
    }

    private void DrawLevelSwitches()
    {
        // Follows the collapse switch so that repeats count only when they have rows of their own:
        // a warning logged three times counts as 3, or as 1 when collapsed. The search text does
        // not affect these numbers.
        var counts = Settings.Collapse.IsOn ? window.LogStore.CollapsedCounts : window.LogStore.Counts;
        // The single | evaluates all three operands. With || a press on the first button would
        // leave the other two undrawn in that frame.
        if (DrawSwitch(Settings.ShowLog, new GuiContent("", images.logImage, "show or hide logs"), infoCountText.GetText(counts.InfoCount))
            | DrawSwitch(Settings.ShowWarning, new GuiContent("", images.warningImage, "show or hide warnings"), warningCountText.GetText(counts.WarningCount))
            | DrawSwitch(Settings.ShowError, new GuiContent("", images.errorImage, "show or hide errors"), errorCountText.GetText(counts.ErrorCount)))
            window.LogList.FilterLogs();
    }

    /// <summary>Draws the button of a switch. Returns true if it was pressed.</summary>
    private bool DrawSwitch(ReporterSwitch shown, GuiContent content)
    {
        // The toggle returns the new state, so a press shows as a difference from the old one. The
        // switch is already updated when the caller reacts, as PassesFilter requires.
        var wasOn = shown.IsOn;
        shown.IsOn = Gui.Toggle(wasOn, content, look.ButtonStyle, buttonSize);
        return shown.IsOn != wasOn;
    }

    /// <summary>Draws the button with a text below its icon. Returns true if it was pressed.</summary>
    private bool DrawSwitch(ReporterSwitch shown, GuiContent content, string text)
    {
        // The toggle is drawn without its icon, because the icon must fit into the space above the
        // caption. Its area has to be read before another control is drawn.
        var isPressed = DrawSwitch(shown, content with { Icon = null });
        var area = Gui.LastControlArea;
        var lineHeight = area.Height * 0.3f;
        // The icon gets the upper 70 percent of the button and the caption the rest: 30.1 and 12.9
        // of a height of 43. The tooltip is left out here, since the toggle already carries it.
        Gui.Label(area with { Height = area.Height - lineHeight }, content with { Tooltip = "" }, look.IconStyle);
        Gui.Label(area with { Y = area.MaxY - lineHeight, Height = lineHeight }, text, look.ButtonCaptionStyle);
        return isPressed;
    }
}

namespace CommonGameModule.Debugger;

/// <summary>The buttons above the log.</summary>
internal sealed class ReporterToolBar(ReporterWindow window, ReporterLook look, Images images)
{
    private readonly NumberText seconds = new("0");
    private readonly NumberText memory = new("0");
    private readonly NumberText logs = new("0");
    private readonly NumberText warnings = new("0");
    private readonly NumberText errors = new("0");
    private readonly GuiSize size = new(look.Size.X * 2, look.Size.Y * 2);
    private Vector2 position;

    private ReporterSettings Settings => window.Settings;

    public void Draw(Rect area)
    {
        Gui.Skin = look.SmallSkin;
        using (Gui.Area(area))
        using (Gui.Scroll(ref position, ScrollAxes.Horizontal))
        {
            if (Gui.Button(new GuiContent("", images.clearImage, "Clear logs"), look.Button, size))
                window.Clear();
            if (DrawSwitch(Settings.Collapse, new GuiContent("", images.collapseImage, "Collapse logs")))
                window.List.FilterLogs();
            DrawFactSwitches();
            DrawCounters();
            if (Settings.HasCopy.IsOn && Gui.Button(new GuiContent("", images.copyImage, "Copy log to clipboard"), look.Button, size))
                window.Copy();
            if (Settings.HasSave.IsOn && Gui.Button(new GuiContent("", images.saveLogsImage, "Save logs to device"), look.Button, size))
                window.SaveLogs();
        }
    }

    private void DrawFactSwitches()
    {
        if (Settings.HasClearOnNewSceneLoaded.IsOn)
            DrawSwitch(Settings.ClearOnNewSceneLoaded, new GuiContent("", images.clearOnNewSceneImage, "Clear logs on new scene loaded"));
        if (Settings.HasTime.IsOn)
            DrawSwitch(Settings.ShowTime, new GuiContent("", images.showTimeImage, "Show Hide Time"), seconds.Write(MathF.Floor(Time.RealNow)));
        if (Settings.HasScene.IsOn)
            DrawSwitch(Settings.ShowScene, new GuiContent("", images.showSceneImage, "Show Hide Scene"), window.CurrentScene);
        if (Settings.HasMemory.IsOn)
            DrawSwitch(Settings.ShowMemory, new GuiContent("", images.showMemoryImage, "Show Hide Memory"), memory.Write(MathF.Floor(window.GcTotalMemory)));
        if (Settings.HasFps.IsOn)
            DrawSwitch(Settings.ShowFps, new GuiContent("", images.showFpsImage, "Show Hide fps"), window.FpsText);
    }

    private void DrawCounters()
    {
        var counts = Settings.Collapse.IsOn ? window.Store.CollapsedCounts : window.Store.Counts;
        if (DrawSwitch(Settings.ShowLog, new GuiContent("", images.logImage, "show or hide logs"), logs.Write(counts.Logs))
            | DrawSwitch(Settings.ShowWarning, new GuiContent("", images.warningImage, "show or hide warnings"), warnings.Write(counts.Warnings))
            | DrawSwitch(Settings.ShowError, new GuiContent("", images.errorImage, "show or hide errors"), errors.Write(counts.Errors)))
            window.List.FilterLogs();
    }

    /// <summary>Draws the button of a switch. Returns true if it was pressed.</summary>
    private bool DrawSwitch(ReporterSwitch shown, GuiContent content)
    {
        var wasOn = shown.IsOn;
        shown.IsOn = Gui.Toggle(wasOn, content, look.Button, size);
        return shown.IsOn != wasOn;
    }

    /// <summary>Draws the button with a text below its icon. Returns true if it was pressed.</summary>
    private bool DrawSwitch(ReporterSwitch shown, GuiContent content, string text)
    {
        var isPressed = DrawSwitch(shown, content with { Icon = null });
        var area = Gui.LastArea;
        var lineHeight = area.Height * 0.3f;
        Gui.Label(area with { Height = area.Height - lineHeight }, content with { Hint = "" }, look.Icon);
        Gui.Label(area with { Y = area.Top - lineHeight, Height = lineHeight }, text, look.SmallPrint);
        return isPressed;
    }
}

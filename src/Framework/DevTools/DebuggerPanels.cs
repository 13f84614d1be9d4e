using System.Globalization;

namespace CommonGameModule.Debugger;

/// <summary>Draws the console: its icon, or the large window with the tabs.</summary>
internal sealed class DebuggerPanels(DebuggerSystem system)
{
    private const int WindowNumber = 0;
    private const float DragStripHeight = 10;

    // At least this much of a dragged window stays on the screen, so that the window can be dragged back.
    private const float MinVisiblePixels = 50;

    private readonly Dictionary<IDebuggerWindowGroup, TabTexts> tabTextsByGroup = [];
    private (int HundredthsOfFps, bool HasErrors) displayedFpsState = (-1, false);
    private string fpsText = "";

    public GuiSkin Skin { get; set; } = GuiSkin.Default;

    public GuiSkin IconSkin { get; set; } = GuiSkin.Default;

    /// <summary>Makes the next draw call OnEnter of the selected window, even if the selected tab has not changed.</summary>
    public bool ShouldReenterWindow { get; set; } = true;

    public void Draw()
    {
        Gui.Skin = system.ShowFullWindow ? Skin : IconSkin;
        Gui.Scale = system.WindowScale;
        if (system.ShowFullWindow)
            DrawFullWindow();
        else
            DrawIconWindow();
    }

    private void DrawIconWindow()
    {
        var area = system.IconRect;
        using (Gui.BeginWindow(WindowNumber, area, "<b>帧率</b>"))
        {
            system.IconRect = GetDraggedArea(area, 0.3f * area.Height);
            Gui.Label(AppSetting.appBuildTestApkVer ?? "");
            if (Gui.Button(new Rect(0.1f * area.Height, 0.4f * area.Height, 0.8f * area.Width, 0.55f * area.Height), GetFpsText()))
                system.ShowFullWindow = true;
        }
    }

    private void DrawFullWindow()
    {
        using (Gui.BeginWindow(WindowNumber, system.WindowRect, "<b>游戏日志系统</b>"))
        {
            system.WindowRect = GetDraggedArea(system.WindowRect, DragStripHeight);
            Gui.Space(DragStripHeight);
            DrawWindowGroup(system.DebuggerWindowRoot);
        }
    }

    private void DrawWindowGroup(IDebuggerWindowGroup group)
    {
        var chosen = Gui.Tabs(group.SelectedIndex, GetTabTexts(group), size: new GuiSize(Height: system.ElementHeight) { MaxWidth = Screen.Width });
        if (chosen >= group.DebuggerWindowCount)
        {
            // The last tab of the main row closes the large window, so that only the icon is left.
            system.ShowFullWindow &= group != system.DebuggerWindowRoot;
            return;
        }

        if (chosen != group.SelectedIndex || ShouldReenterWindow)
        {
            group.SelectedWindow?.OnLeave();
            group.SelectedIndex = chosen;
            group.SelectedWindow?.OnEnter();
            ShouldReenterWindow = false;
        }

        if (group.SelectedWindow is IDebuggerWindowGroup inner)
            DrawWindowGroup(inner);
        group.SelectedWindow?.OnDraw();
    }

    private string[] GetTabTexts(IDebuggerWindowGroup group)
    {
        var names = group.GetDebuggerWindowNames();
        if (tabTextsByGroup.GetValueOrDefault(group) is { } known && known.TabNames == names)
            return known.Texts;
        string[] labels = group == system.DebuggerWindowRoot ? [.. names, "关闭"] : names;
        string[] texts = [.. labels.Select(static label => $"<b>{label}</b>")];
        tabTextsByGroup[group] = new TabTexts(names, texts);
        return texts;
    }

    // The text is red while the log holds an error.
    private string GetFpsText()
    {
        var now = ((int)MathF.Round(system.CurrentFps * 100), system.HasLoggedErrors);
        if (now != displayedFpsState)
        {
            displayedFpsState = now;
            var color = displayedFpsState.HasErrors ? "ff0000ff" : "ffffffff";
            fpsText = string.Create(CultureInfo.InvariantCulture, $"<color=#{color}><b>FPS: {displayedFpsState.HundredthsOfFps / 100f:F2}</b></color>");
        }

        return fpsText;
    }

    private Rect GetDraggedArea(Rect area, float stripHeight)
    {
        var way = Gui.GetWindowDragDelta(new Rect(0, 0, area.Width, stripHeight));
        if (way == Vector2.Zero)
            return area;
        var (width, height) = (Screen.Width / system.WindowScale, Screen.Height / system.WindowScale);
        return area with
        {
            X = Math.Clamp(area.X + way.X, MinVisiblePixels - area.Width, width - MinVisiblePixels),
            Y = Math.Clamp(area.Y + way.Y, 0, height - MinVisiblePixels),
        };
    }

    /// <summary>The cached texts of a row of tabs, valid as long as the names of the tabs stay the same.</summary>
    private sealed record TabTexts(string[] TabNames, string[] Texts);
}

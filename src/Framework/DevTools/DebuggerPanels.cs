using System.Globalization;

namespace CommonGameModule.Debugger;

/// <summary>Draws the console: its icon, or the large window with the tabs.</summary>
internal sealed class DebuggerPanels(DebuggerSystem system)
{
    private const int Number = 0;
    private const float StripOfWindow = 10;

    // At least this much of a dragged window stays on the screen, so that the window can be dragged back.
    private const float Reachable = 50;

    private readonly Dictionary<IDebuggerWindowGroup, TabTexts> tabs = [];
    private (int HundredthsOfFps, bool HasErrors) told = (-1, false);
    private string fpsText = "";

    public GuiSkin Skin { get; set; } = GuiSkin.Usual;

    public GuiSkin IconSkin { get; set; } = GuiSkin.Usual;

    /// <summary>Makes the next draw call OnEnter of the selected window, even if the selected tab has not changed.</summary>
    public bool EntersAnew { get; set; } = true;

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
        using (Gui.Window(Number, area, "<b>帧率</b>"))
        {
            system.IconRect = Drag(area, 0.3f * area.Height);
            Gui.Label(AppSetting.appBuildTestApkVer ?? "");
            if (Gui.Button(new Rect(0.1f * area.Height, 0.4f * area.Height, 0.8f * area.Width, 0.55f * area.Height), DescribeFps()))
                system.ShowFullWindow = true;
        }
    }

    private void DrawFullWindow()
    {
        using (Gui.Window(Number, system.WindowRect, "<b>游戏日志系统</b>"))
        {
            system.WindowRect = Drag(system.WindowRect, StripOfWindow);
            Gui.Space(StripOfWindow);
            DrawGroup(system.DebuggerWindowRoot);
        }
    }

    private void DrawGroup(IDebuggerWindowGroup group)
    {
        var chosen = Gui.Tabs(group.SelectedIndex, TextsOf(group), size: new GuiSize(Height: system.ElementHeight) { LargestWidth = Screen.Width });
        if (chosen >= group.DebuggerWindowCount)
        {
            // The last tab of the main row closes the large window, so that only the icon is left.
            system.ShowFullWindow &= group != system.DebuggerWindowRoot;
            return;
        }

        if (chosen != group.SelectedIndex || EntersAnew)
        {
            group.SelectedWindow?.OnLeave();
            group.SelectedIndex = chosen;
            group.SelectedWindow?.OnEnter();
            EntersAnew = false;
        }

        if (group.SelectedWindow is IDebuggerWindowGroup inner)
            DrawGroup(inner);
        group.SelectedWindow?.OnDraw();
    }

    private string[] TextsOf(IDebuggerWindowGroup group)
    {
        var names = group.GetDebuggerWindowNames();
        if (tabs.GetValueOrDefault(group) is { } known && known.Names == names)
            return known.Texts;
        string[] labels = group == system.DebuggerWindowRoot ? [.. names, "关闭"] : names;
        string[] texts = [.. labels.Select(static label => $"<b>{label}</b>")];
        tabs[group] = new TabTexts(names, texts);
        return texts;
    }

    // The text is red while the log holds an error.
    private string DescribeFps()
    {
        var now = ((int)MathF.Round(system.CurrentFps * 100), system.HasErrors);
        if (now != told)
        {
            told = now;
            var color = told.HasErrors ? "ff0000ff" : "ffffffff";
            fpsText = string.Create(CultureInfo.InvariantCulture, $"<color=#{color}><b>FPS: {told.HundredthsOfFps / 100f:F2}</b></color>");
        }

        return fpsText;
    }

    private Rect Drag(Rect area, float stripHeight)
    {
        var way = Gui.Dragged(new Rect(0, 0, area.Width, stripHeight));
        if (way == Vector2.Zero)
            return area;
        var (width, height) = (Screen.Width / system.WindowScale, Screen.Height / system.WindowScale);
        return area with
        {
            X = Math.Clamp(area.X + way.X, Reachable - area.Width, width - Reachable),
            Y = Math.Clamp(area.Y + way.Y, 0, height - Reachable),
        };
    }

    /// <summary>The cached texts of a row of tabs, valid as long as the names of the tabs stay the same.</summary>
    private sealed record TabTexts(string[] Names, string[] Texts);
}

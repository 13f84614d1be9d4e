namespace CommonGameModule.Debugger;

/// <summary>Arranges the parts of the log window.</summary>
internal sealed class ReporterPage
{
    private const float ListShare = 0.75f;
    private const float Gap = 5;

    private readonly ReporterWindow window;
    private readonly ReporterLook look;
    private readonly ReporterToolBar toolBar;
    private readonly LogRows rows;
    private readonly LogDetail detail;
    private readonly SampleGraph graph;

    public ReporterPage(ReporterWindow window, Images images, SceneNames scenes)
    {
        this.window = window;
        look = new ReporterLook(images, window.size);
        var facts = SampleFact.MakeAll(window.Settings, images, scenes);
        toolBar = new ReporterToolBar(window, look, images);
        rows = new LogRows(window, look, facts);
        detail = new LogDetail(window, look, facts);
        graph = new SampleGraph(window, look, images, facts);
    }

    public void Draw(Vector2 room)
    {
        var bar = new Rect(0, 0, room.X, (look.Size.Y + look.Button.Margin) * 2);
        toolBar.Draw(bar);
        var top = bar.Top + Gap;
        if (window.Settings.HasSearch.IsOn)
        {
            DrawFilter(new Rect(0, top, room.X, look.Size.Y * 1.25f));
            top += look.Size.Y * 1.25f + Gap;
        }

        rows.Draw(Rect.Between(new Vector2(0, top), new Vector2(room.X, room.Y * ListShare)));
        var bottom = new Rect(0, room.Y - look.Size.Y, room.X, look.Size.Y);
        var below = Rect.Between(new Vector2(0, room.Y * ListShare + Gap), new Vector2(room.X, bottom.Y - Gap));
        if (window.Settings.ShowGraph.IsOn)
            graph.Draw(below, bottom);
        else
            detail.Draw(below, bottom);
    }

    private void DrawFilter(Rect area)
    {
        using (Gui.Area(area))
        using (Gui.Row(size: new GuiSize(Height: area.Height)))
        {
            Gui.Label("Filter", look.Word, new GuiSize(look.Size.X * 2));
            var text = Gui.TextField(window.Settings.FilterText);
            if (text == window.Settings.FilterText)
                return;
            window.Settings.FilterText = text;
            window.List.FilterLogs();
        }
    }
}

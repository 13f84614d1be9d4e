/*
 * Splits the window's room from top to bottom into the tool bar, an optional search field, the
 * list, and either the graph or the selected line's details. The constructor builds one look and
 * one array of facts for these parts to share. Draw computes the areas anew on each call, so
 * switching the search field or graph takes effect at the next drawing.
 */
namespace CommonGameModule.Debugger;

/// <summary>Arranges the parts of the log window.</summary>
internal sealed class ReporterPage
{
    /// <summary>
    /// The list ends at this share of the whole room, not of what the bar leaves. In a room 400
    /// high it ends at 300, wherever it starts.
    /// </summary>
    private const float ListHeightRatio = 0.75f;
    private const float PartSpacing = 5;

    private readonly ReporterWindow window;
    private readonly ReporterLook look;
    private readonly ReporterToolBar toolBar;
    private readonly LogListView listView;
    private readonly LogDetailView detailView;
    private readonly SampleGraph graph;

    public ReporterPage(ReporterWindow window, Images images, SceneNameIndex scenes)
    {
        this.window = window;
        look = new ReporterLook(images, window.size);
        var facts = SampleFact.CreateAll(window.Settings, images, scenes);
        toolBar = new ReporterToolBar(window, look, images);
        listView = new LogListView(window, look, facts);
        detailView = new LogDetailView(window, look, facts);
        graph = new SampleGraph(window, look, images, facts);
    }

    public void Draw(Vector2 room)
    {
        var bar = new Rect(0, 0, room.X, (look.LayoutUnit.Y + look.ButtonStyle.Margin) * 2);
        // Drawn before the list, so that a cleared or newly filtered log already shows in the same
        // frame.
        toolBar.Draw(bar);
        var top = bar.MaxY + PartSpacing;
        if (window.Settings.HasSearchField.IsOn)
        {
            DrawFilter(new Rect(0, top, room.X, look.LayoutUnit.Y * 1.25f));
            top += look.LayoutUnit.Y * 1.25f + PartSpacing;
        }

        listView.Draw(Rect.Between(new Vector2(0, top), new Vector2(room.X, room.Y * ListHeightRatio)));
        var bottom = new Rect(0, room.Y - look.LayoutUnit.Y, room.X, look.LayoutUnit.Y);
        var below = Rect.Between(new Vector2(0, room.Y * ListHeightRatio + PartSpacing), new Vector2(room.X, bottom.Y - PartSpacing));
        if (window.Settings.ShowGraph.IsOn)
            graph.Draw(below, bottom);
        else
            detailView.Draw(below, bottom);
    }

    private void DrawFilter(Rect area)
    {
        using (Gui.BeginArea(area))
        using (Gui.BeginRow(size: new GuiSize(Height: area.Height)))
        {
            Gui.Label("Filter", look.SingleLineStyle, new GuiSize(look.LayoutUnit.X * 2));
            var text = Gui.TextField(window.Settings.FilterText);
            // Filters again only after an edit. The early return still closes the row and the
            // area, because both are in using statements.
            if (text == window.Settings.FilterText)
                return;
            window.Settings.FilterText = text;
            window.LogList.FilterLogs();
        }
    }
}

/*
 * Shows a long log with only enough LogRow objects to fill the visible area. Draw gives LogList
 * the row height and visible height, lets the scroll view move the position, and then DrawRows
 * gives each LogRow its line. DrawRow paints a row as one button with labels on top. A click sets
 * LogList.SelectedLog, which the window's copy button reads.
 */
namespace CommonGameModule.Debugger;

/// <summary>Draws the visible rows of the log list.</summary>
internal sealed class LogListView(ReporterWindow window, ReporterLook look, SampleFact[] facts)
{
    private const int CountColumnWidthInLetters = 5;

    private LogRow[] rows = [];

    private LogList LogList => window.LogList;

    public void Draw(Rect area)
    {
        var height = look.LayoutUnit.Y;
        LogList.RowHeight = height;
        LogList.VisibleHeight = area.Height;
        // The two extra rows cover those cut off at the top and bottom edges: an area 100 high
        // with rows of 21.5 needs 4 + 2 = 6.
        var needed = (int)(Math.Max(0, area.Height) / height) + 2;
        if (rows.Length != needed)
            rows = [.. Enumerable.Range(0, needed).Select(static _ => new LogRow())];

        var length = LogList.Lines.Count * height;
        var barWidth = length > area.Height ? look.Skin.VerticalScrollBarWidth : 0;
        Gui.Skin = look.Skin;
        using (Gui.BeginArea(area, look.EvenRowStyle))
        {
            var position = new Vector2(0, LogList.ScrollPosition);
            using (Gui.BeginScrollView(ref position))
            {
                LogList.ScrollPosition = position.Y;
                // Reserves the height of all lines, so the scroll range fits the whole list
                // although few rows are drawn.
                Gui.Space(length);
                DrawRows(LogList.FirstVisibleIndex, area.Width - barWidth);
            }
        }
    }

    // While the list scrolls, each line keeps its LogRow, so that its texts need not be built again.
    private void DrawRows(int first, float width)
    {
        for (var i = 0; i < rows.Length; i++)
        {
            var place = first + (i - first % rows.Length + rows.Length) % rows.Length;
            if (place < LogList.Lines.Count)
                DrawRow(
                    rows[i], LogList.Lines[place], new Rect(0, place * look.LayoutUnit.Y, width, look.LayoutUnit.Y),
                    place % 2 == 0 ? look.EvenRowStyle : look.OddRowStyle);
        }
    }

    private void DrawRow(LogRow row, LogLine line, Rect area, GuiStyle background)
    {
        row.SetLine(line, window.LogStore.Samples, facts);
        if (Gui.Button(area, default, line == LogList.SelectedLog ? look.SelectedRowStyle : background))
            LogList.SelectedLog = line;
        if (window.Settings.Collapse.IsOn)
            Gui.Label(TakeRightPart(ref area, CountColumnWidthInLetters * look.LetterWidth), row.CountText, look.SingleLineStyle);
        // Runs backwards because each column is cut from the right end, so that the columns stand
        // in the order of facts from left to right.
        for (var i = facts.Length - 1; i >= 0; i--)
        {
            if (!facts[i].ColumnSwitch.IsOn)
                continue;
            Gui.Label(TakeRightPart(ref area, facts[i].WidthInLetters * look.LetterWidth), row.SampleFactTexts[i], look.SingleLineStyle);
            Gui.Label(TakeRightPart(ref area, look.LayoutUnit.X), facts[i].Icon, look.IconStyle);
        }

        Gui.Label(area with { Width = look.LayoutUnit.X }, look.GetLevelIcon(line.LogType), look.IconStyle);
        Gui.Label(new Rect(area.X + look.LayoutUnit.X, area.Y, area.Width - look.LayoutUnit.X, area.Height), row.Text, look.SingleLineStyle);
    }

    private static Rect TakeRightPart(ref Rect area, float width)
    {
        area = area with { Width = area.Width - width };
        return area with { X = area.MaxX, Width = width };
    }
}

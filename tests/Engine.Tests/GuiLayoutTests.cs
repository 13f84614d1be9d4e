/*
 * Checks how the Gui layout shares out the room of rows and columns. Each test shows a DrawnPanel
 * whose callback lays out controls and stores Gui.LastControlArea after them, then runs two frames
 * and compares the stored sizes. AddToRow turns the short notation of the row cases into controls.
 */
using System.Globalization;

namespace Pavik.Engine.Tests;

public sealed class GuiLayoutTests : IDisposable
{
    private readonly TestRun testRun = new();

    public void Dispose() => testRun.Dispose();

    // In a row of 600 units, "100" is a fixed width, "~50" is what a control without a width needs, and "<150" is the most that it takes.
    [Theory]
    [InlineData("100 ~50 ~50", "100 250 250")]
    [InlineData("100 ~300 ~50", "100 300 200")]
    [InlineData("100 ~300 flexible ~50", "100 300 150 50")]
    [InlineData("~400 ~400 ~100", "250 250 100")]
    [InlineData("500 ~200", "500 100")]
    [InlineData("<150 ~50", "150 450")]
    [InlineData("700 ~50", "700 0")]
    public void ARowDividesItsWidthAmongItsControls(string controls, string expected)
    {
        // Spare room evens out the widths: in "100 ~300 ~50" an equal share of the 500 left would
        // be 250, too little for the 300, so the last control gets the remaining 200. When room is
        // short, the widest shrink first: "~400 ~400 ~100" becomes 250, 250 and 100.
        var widths = new List<float>();
        DrawnPanel.Show(() =>
        {
            // The callback runs again in later frames, so only the widths of its last call are
            // kept.
            widths.Clear();
            using var area = Gui.BeginArea(new Rect(10, 10, 600, 100));
            using var row = Gui.BeginRow(null, new GuiSize(0, 50));
            foreach (var control in controls.Split(' '))
            {
                AddToRow(control);
                widths.Add(Gui.LastControlArea.Width);
            }
        });
        testRun.RunFrames(2);
        Assert.Equal(expected, string.Join(' ', widths.Select(static width => MathF.Round(width))));
    }

    [Fact]
    public void AColumnGivesWrappedTextItsHeightAndTheRestToItsScrollView()
    {
        var areas = new Rect[4];
        var scroll = Vector2.Zero;
        var text = string.Join(' ', Enumerable.Repeat("word", 100));
        DrawnPanel.Show(() =>
        {
            using (Gui.BeginArea(new Rect(0, 0, 500, 1000)))
            {
                Gui.Label(text);
                areas[0] = Gui.LastControlArea;
                using (Gui.BeginColumn())
                    using (Gui.BeginScrollView(ref scroll))
                        for (var i = 0; i < 100; i++)
                            Gui.Label("line");
                areas[1] = Gui.LastControlArea;
                Gui.Space(20);
                Gui.Button("last", null, new GuiSize(200, 50));
                areas[2] = Gui.LastControlArea;
            }

            areas[3] = Gui.LastControlArea;
        });
        testRun.RunFrames(2);
        var line = GuiStyle.Label.TextFormat.FontSize;
        Assert.InRange(areas[0].Height, line * 5, line * 40);
        Assert.Equal(500, areas[0].Width);
        Assert.Equal(areas[0].MaxY, areas[1].Y);
        var margin = GuiStyle.Button.Margin;
        Assert.Equal(new Vector2(200, 50), areas[2].Size);
        Assert.Equal(1000 - margin, areas[2].MaxY, 0.01);
        // The button's top is at 950 minus its margin, and the column ends another margin and the
        // space of 20 above it. The hundred lines must scroll inside the column and not push the
        // button down.
        Assert.Equal(areas[2].Y - margin - 20, areas[1].MaxY, 0.01);
        Assert.Equal(new Rect(0, 0, 500, 1000), areas[3]);
    }

    private static void AddToRow(string control)
    {
        if (control == "flexible")
        {
            Gui.FlexibleSpace();
            return;
        }

        var number = float.Parse(control.TrimStart('~', '<'), CultureInfo.InvariantCulture);
        var size = control[0] switch
        {
            '~' => default,
            '<' => new GuiSize { MaxWidth = number },
            _ => new GuiSize(number),
        };
        // An inner row serves as the control, with the space as its content. It has to be closed
        // before the caller reads LastControlArea.
        using (Gui.BeginRow(null, size))
            Gui.Space(control[0] == '~' ? number : 0);
    }
}

/*
 * Checks the positions that LayoutItem, AlignCenter and SortRwdByHorizontal give to parts of known
 * width. Each test adds one of them to the shared parent, puts parts below it with AddPart, and
 * compares the result with sums worked out from the sizes. xUnit makes a new instance for each
 * test, so neither the game nor the parent carries over.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class KitLayoutTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly SceneObject parent = new("parent", hasRect: true);

    public void Dispose() => game.Dispose();

    [Fact]
    public void VisibleCellsAreArrangedInRows()
    {
        var layout = parent.AddComponent<LayoutItem>();
        layout.leftPadding = 10;
        layout.upPadding = 5;
        layout.spacing = new Vector2(4, 6);
        layout.itemSize = new Vector2(100, 50);
        layout.Column = 2;
        var cells = Enumerable.Range(0, 6).Select(_ => AddPart(100)).ToArray();
        cells[1].SceneObject.SetActive(false);
        layout.StartLayOut();
        // The first centre is (10 + 100 / 2, -(5 + 50 / 2)) = (60, -30); a column adds 100 + 4, a
        // row takes off 50 + 6. The hidden second cell leaves no gap.
        Assert.Equal(
            [new(60, -30), new(164, -30), new(60, -86), new(164, -86), new(60, -142)],
            cells.Where(static cell => cell.SceneObject.ActiveSelf).Select(static cell => cell.AnchoredPosition));
        // 5 + 3 * (50 + 6) = 173, so the last row counts its spacing too.
        Assert.Equal((173, 5), (layout.ContentSizeY, layout.TryGetContentSizeY(0)));
    }

    [Fact]
    public void AnIconAndItsTextStayInTheMiddleTogether()
    {
        var (icon, words, back) = (AddPart(40), AddPart(200), AddPart(10));
        var text = words.AddComponent<Text>();
        var center = parent.AddComponent<AlignCenter>();
        center.mImage = icon;
        center.mText = words;
        center.mParent = back;
        center.interval = 6;
        center.widthOffset = 20;
        text.Content = "1,200";
        game.RunFrames(2);
        var width = text.PreferredWidth;
        // With a text 60 wide, the icon is at -33 and the 200 wide text box at 93, so that the box
        // begins 6 after the icon.
        Assert.Equal((-(width + 6) / 2, (6 + 200 + 40 - width) / 2, 20 + 6 + width + 40), (icon.AnchoredPosition.X, words.AnchoredPosition.X, back.Width));

        center.SetOnlyText();
        text.Content = "1";
        game.RunFrames(2);
        // The width is still that of "1,200", because a text set after SetOnlyText doesn't move
        // the box.
        Assert.Equal(((200 - width) / 2, false), (words.AnchoredPosition.X, icon.SceneObject.ActiveSelf));
        center.ResetAll();
        Assert.True(icon.SceneObject.ActiveSelf);
        Assert.Equal(-(text.PreferredWidth + 6) / 2, icon.AnchoredPosition.X);
    }

    [Fact]
    public void ARowLayoutContinuesWhereTheLastCallEnded()
    {
        var row = parent.AddComponent<SortRwdByHorizontal>();
        var cells = new[] { AddPart(100), AddPart(50) };
        row.Init(new Vector2(-120, -13), new Vector3(2), spacing: 10);
        row.StartLayout(1);
        // Widths count double here: -120 + 100 * 2 + 10 = 90. The next call starts at 90 + 50 * 2
        // + 10 = 200 and goes left.
        Assert.Equal([-120f, 90], cells.Select(static cell => cell.LocalPosition.X));
        row.StartLayout(-1);
        Assert.Equal([200f, -10], cells.Select(static cell => cell.LocalPosition.X));
    }

    private RectTransform AddPart(float width)
    {
        var part = new SceneObject("part", parent.Transform, hasRect: true).RectTransform;
        part.Width = width;
        return part;
    }
}

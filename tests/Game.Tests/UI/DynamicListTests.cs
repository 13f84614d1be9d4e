/*
 * Checks a scrolling list that shows many entries with a few reused cells. The constructor builds
 * a view 330 wide and 500 high with cells of 100 and gaps of 10, which gives three columns and a
 * step of 110 from row to row. ShowItems connects the provider to the list, fills its data and
 * runs a frame. Tests then scroll, select or change entries and read the visible range, the
 * positions or the calls noted by SampleCell. The cells come from DynamicItemPool, which has to be
 * initialized first.
 */
using Proj_pavik;
using UIComponent;

namespace Pavik.Game.Tests;

public sealed class DynamicListTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly DynamicListProvider<string> provider = new();
    private readonly SceneObject template;
    private readonly ScrollView scroll;
    private readonly DynamicList list;
    private readonly List<string> recordedCalls = [];

    public DynamicListTests()
    {
        DynamicItemPool.I.OnInit();
        template = SceneObject.CreateTemplate("cell", hasRect: true);
        template.AddComponent<UIOutlet>();
        template.RectTransform.SizeDelta = new Vector2(100);
        var view = new SceneObject("view", new SceneObject("canvas", hasRect: true).AddComponent<Canvas>().Transform, hasRect: true);
        view.RectTransform.SizeDelta = new Vector2(330, 500);
        var content = new SceneObject("content", view.Transform, hasRect: true);
        // The content stays inactive until the list has its template, scroll view and spacing, so
        // that it doesn't start without them.
        content.SetActive(false);
        // Hangs the content from the top edge and stretches it to the width of the view. With the
        // pivot at the top as well, AnchoredPosition.Y is the distance scrolled down.
        content.RectTransform.AnchorMin = Vector2.UnitY;
        (content.RectTransform.AnchorMax, content.RectTransform.Pivot) = (Vector2.One, new Vector2(0.5f, 1));
        scroll = view.AddComponent<ScrollView>();
        scroll.Content = content.RectTransform;
        list = content.AddComponent<DynamicList>();
        list.prefabItem = template;
        list.mScrollRect = scroll;
        list.SpacingSize = new Vector2(10);
        // The list creates its cells itself, so they reach the record of the current test through
        // a static property. xUnit runs the tests of one class one after another, so they don't
        // mix their records.
        SampleCell.RecordedCalls = recordedCalls;
        content.SetActive(true);
    }

    /// <summary>
    /// Includes inactive spare cells, unlike VisibleCells.
    /// </summary>
    private int CellCount => scroll.Content!.ChildCount;

    /// <summary>
    /// Keeps the order of the children, which the tests of positions expect to be the order of the
    /// entries.
    /// </summary>
    private IEnumerable<RectTransform> VisibleCells
        => scroll.Content!.SceneObject.GetChildrenTransform().Where(static cell => cell.SceneObject.ActiveSelf).Cast<RectTransform>();

    public void Dispose() => game.Dispose();

    [Fact]
    public void ALongListNeedsOnlyAFewCells()
    {
        ShowItems(500);
        // The fifth row starts at 440 and still reaches into the view, so entries 0 to 14 are
        // shown. The other 6 of the 21 cells are spare.
        Assert.Equal((21, 0, 14), (CellCount, list.ShowMinIdx, list.ShowMaxIdx));
        Assert.Equal(Enumerable.Range(0, 15).Select(static i => $"{i}"), recordedCalls);
        recordedCalls.Clear();

        scroll.OnWheel(new PointerEvent { WheelDelta = -1 });
        game.RunFrames(60);
        Assert.Equal((21, 3, 17), (CellCount, list.ShowMinIdx, list.ShowMaxIdx));
        // Scrolling by one row renders only the three entries that come into view.
        Assert.Equal(["15", "16", "17"], recordedCalls);
        provider.UpdateItemData(16);
        // Entry 400 has no cell, so this must render nothing and leave "16" as the last call.
        provider.UpdateItemData(400);
        Assert.Equal("16", recordedCalls[^1]);
    }

    /// <summary>
    /// Three cells and two gaps need 320, so a width of 319 leaves two cells in a row. In the
    /// middle, two cells take 210 and start at (330 - 210) / 2 = 60, while a single one starts at
    /// 115.
    /// </summary>
    [Theory]
    // The width of the view, the alignment of the rows, the number of entries, and the position of each entry.
    [InlineData(330, DynamicList.ColumnAlignment.Left, 4, "0,-100 110,-100 220,-100 0,-210")]
    [InlineData(319, DynamicList.ColumnAlignment.Left, 3, "0,-100 110,-100 0,-210")]
    [InlineData(330, DynamicList.ColumnAlignment.Middle, 2, "60,-100 170,-100")]
    [InlineData(330, DynamicList.ColumnAlignment.Middle, 1, "115,-100")]
    public void ARowHoldsAsManyCellsAsFitItsWidth(float width, DynamicList.ColumnAlignment alignment, int count, string places)
    {
        scroll.Viewport!.Width = width;
        list.m_ColumnAlignment = alignment;
        ShowItems(count);
        Assert.Equal(places, string.Join(' ', VisibleCells.Select(static cell => $"{cell.AnchoredPosition.X},{cell.AnchoredPosition.Y}")));
    }

    [Fact]
    public void ExtraSpaceMovesALineAndAllBehindIt()
    {
        // The space lies before the first line and pushes both lines down. The height includes a
        // gap after each line: 20 + 2 * 110 = 240.
        list.SetSpaceList([20]);
        ShowItems(4);
        Assert.Equal([-120f, -120, -120, -230], VisibleCells.Select(static cell => cell.AnchoredPosition.Y));
        Assert.Equal(240, scroll.Content!.Height);
    }

    [Fact]
    public void AHorizontalListArrangesItsEntriesInColumns()
    {
        (list.m_direction, list.AutoAdapt) = (DynamicList.Direction.Horizontal, false);
        // With both anchors and the pivot in the top left corner, the content no longer stretches,
        // and X is measured from the left edge.
        scroll.Content!.AnchorMax = scroll.Content.Pivot = Vector2.UnitY;
        ShowItems(9);
        provider.CenteredWithIndex(4, duration: 0);
        game.RunFrames();
        Assert.Equal((3, 5), (list.ShowMinIdx, list.ShowMaxIdx));
        // Nine columns of 110 make 990. The middle of entry 4 lies at 4 * 110 + 55 = 495, and half
        // the view is 165, so the content moves by 330. The view then shows 330 to 660, which are
        // entries 3 to 5.
        Assert.Equal((990f, -330f, 0f), (scroll.Content.Width, scroll.Content.AnchoredPosition.X, scroll.Content.AnchoredPosition.Y));
    }

    /// <summary>
    /// Entry 300 is in row 100, with its middle at 100 * 110 + 55 = 11055. Less half the view, 250,
    /// this gives 10805. Entry 1 would give -195 and stops at 0. Index 9999 stops at the end: 490
    /// entries fill 164 rows, and 164 * 110 - 500 = 17540.
    /// </summary>
    [Theory]
    [InlineData(300, 0, 10805)]
    [InlineData(300, 0.5f, 10805)]
    [InlineData(1, 0.5f, 0)]
    [InlineData(9999, 0, 17540)]
    public void TheListCanCentreAnEntry(int index, float seconds, float place)
    {
        ShowItems(490);
        provider.CenteredWithIndex(index, seconds);
        game.RunFrames(32);
        Assert.Equal(place, scroll.Content!.AnchoredPosition.Y, 0.01f);
        Assert.InRange(Math.Min(index, 489), list.ShowMinIdx, list.ShowMaxIdx);
    }

    [Fact]
    public void AShortenedListIsShownFromItsBeginning()
    {
        ShowItems(500);
        // Scrolls away from the beginning, so that the two remaining entries would be out of view
        // if the list kept its position.
        provider.Centered2Bottom(0);
        game.RunFrames();
        provider.datas.RemoveRange(2, 498);
        provider.UpdateList();
        game.RunFrames();
        Assert.Equal((0, 1), (list.ShowMinIdx, list.ShowMaxIdx));
        provider.datas.Clear();
        provider.UpdateList();
        provider.Centered2Bottom(0);
        game.RunFrames();
        // An empty list reports -1 for both ends of its range.
        Assert.Equal((-1, -1), (list.ShowMinIdx, list.ShowMaxIdx));
        Assert.Empty(VisibleCells);
    }

    [Fact]
    public void APlainListHasACellForEveryEntry()
    {
        // Turns off the reuse of cells, so entries far outside the view get an active cell too.
        list.IsNormalList = true;
        ShowItems(100);
        Assert.Equal((100, 99), (VisibleCells.Count(), list.ShowMaxIdx));
    }

    [Fact]
    public void OneEntryIsChosenAtATime()
    {
        var choice = new DynamicListProviderSelection<SelectableData>();
        choice.datas.AddRange(Enumerable.Range(0, 100).Select(static _ => new SelectableData()));
        list.InitRendererList<SampleCell, SelectableData>(choice);
        choice.UpdateList();
        game.RunFrames();
        recordedCalls.Clear();
        choice.SetSelect(1, centre: false, 0);
        choice.SetSelect(90, centre: true, 0);
        game.RunFrames();
        Assert.Equal([90], Enumerable.Range(0, 100).Where(i => choice.datas[i].Selected));
        // Entry 90 has no cell when it is selected. It is rendered after the list has scrolled
        // there, and only then told that it is chosen. Other rendered indexes are filtered out.
        Assert.Equal(["chosen", "let go", "90", "chosen"], recordedCalls.Where(static text => text is "chosen" or "let go" or "90"));
        choice.KillSelect();
        Assert.DoesNotContain(choice.datas, static data => data.Selected);
    }

    [Fact]
    public void ADisposedListReturnsItsCellsToThePool()
    {
        ShowItems(10);
        // Read before Dispose empties the content. Getting one of these cells from the pool again
        // shows that they were recycled.
        var cells = scroll.Content!.SceneObject.GetChildrenTransform();
        list.Dispose();
        Assert.Equal(0, CellCount);
        Assert.Contains(DynamicItemPool.I.Spawn(template).Transform, cells);
    }

    /// <summary>
    /// Adds to the entries already there, so a second call in the same test would lengthen the
    /// list.
    /// </summary>
    private void ShowItems(int count)
    {
        list.InitRendererList<SampleCell, string>(provider);
        provider.datas.AddRange(Enumerable.Range(0, count).Select(static i => $"{i}"));
        provider.UpdateList();
        game.RunFrames();
    }

    private sealed class SampleCell : DynamicBaseItem, IDynamicRenderSelect
    {
        public static List<string> RecordedCalls { get; set; } = [];

        public override void OnCreate(IDynamicListProvider provider) { }

        public override void OnRenderer(int index) => RecordedCalls.Add($"{index}");

        public void OnSelect() => RecordedCalls.Add("chosen");

        public void OnDeSelect() => RecordedCalls.Add("let go");
    }

    private sealed class SelectableData : ISelectData
    {
        public bool Selected { get; set; }
    }
}

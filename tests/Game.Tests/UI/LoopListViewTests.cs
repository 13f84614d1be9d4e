/*
 * Checks a scrolling list that reuses a limited set of cells, and a row that slides until an item
 * is in view. The constructor builds a mask with the content below it and configures three
 * columns. ShowItems creates as many cells as the list asks for and hands them over with the data,
 * and ShownTexts then reads the visible cells in reading order.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class LoopListViewTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly LoopListView list;
    private readonly List<SampleView> views = [];

    public LoopListViewTests()
    {
        var mask = new SceneObject("mask", new SceneObject("canvas", hasRect: true).AddComponent<Canvas>().Transform, hasRect: true);
        // A cell of 100 and a gap of 20 take 120, so 360 by 600 holds 3 columns and 5 rows, which
        // is 15 items. The 18 views expected below are one row more, for scrolling.
        mask.RectTransform.SizeDelta = new Vector2(360, 600);
        var content = new SceneObject("content", mask.Transform, hasRect: true).RectTransform;
        // The content spans the mask's width and hangs from its top edge, so rows further down
        // have a lower Y.
        content.AnchorMin = Vector2.UnitY;
        content.AnchorMax = Vector2.One;
        content.Pivot = new Vector2(0.5f, 1);
        content.SizeDelta = Vector2.Zero;
        list = content.AddComponent<LoopListView>();
        list.maskRectTrans = mask.RectTransform;
        list.Content = content;
        list.mScrollRect = mask.AddComponent<ScrollView>();
        list.mScrollRect.Content = content;
        list.CellSize = new Vector2(100);
        list.SpacingSize = new Vector2(20);
        list.ColumnCount = 3;
    }

    private string ShownTexts => string.Join(' ', views
        .Where(static view => view.gameObject.ActiveSelf)
        .OrderByDescending(static view => view.transform.LocalPosition.Y)
        .ThenBy(static view => view.transform.LocalPosition.X)
        .Select(static view => view.Text));

    public void Dispose() => game.Dispose();

    [Fact]
    public void CellsAreReusedWhileTheListScrolls()
    {
        ShowItems(40);
        Assert.Equal(18, views.Count);
        Assert.Equal(string.Join(' ', Enumerable.Range(0, 15)), ShownTexts);
        Assert.Equal((-180f, -50f), (views[0].transform.LocalPosition.X, views[0].transform.LocalPosition.Y));

        // The index counts rows: row 3 starts with item 3 * 3 = 9. One notch of the wheel then
        // goes back a row, to item 6.
        list.SetIndex(3);
        Assert.Equal(string.Join(' ', Enumerable.Range(9, 15)), ShownTexts);
        list.mScrollRect.OnWheel(new PointerEvent { WheelDelta = 1 });
        game.RunFrames(60);
        Assert.StartsWith("6 7 8 9 10", ShownTexts);
    }

    [Fact]
    public void EmptyCellsFillTheView()
    {
        ShowItems(20);
        // With multiple set, the 7 items are padded with 8 empty cells to fill the 15 visible
        // places.
        list.ChangeData(Enumerable.Range(0, 7).ToList(), multiple: true);
        Assert.Equal("0 1 2 3 4 5 6" + string.Concat(Enumerable.Repeat(" empty", 8)), ShownTexts);
        list.ChangeData(Enumerable.Range(0, 7).ToList(), multiple: false);
        list.RemoveData(2);
        Assert.Equal("0 1 3 4 5 6", ShownTexts);
        // RemoveData goes by value, not by position: position 2 now holds 3, which must stay.
        list.RemoveData(2);
        Assert.Equal("0 1 3 4 5 6", ShownTexts);
    }

    [Fact]
    public void CellsWithoutAnEntryAreNotSeen()
    {
        ShowItems(4);
        Assert.Equal("0 1 2 3", ShownTexts);
        list.mRendererCount = 18;
        // Four items take two of the five visible rows, so moving to the last one must not scroll
        // the content.
        list.LocateRenderItemAtTarget(3, 0.1f);
        game.RunFrames(10);
        Assert.Equal(0, list.Content.AnchoredPosition.Y);
    }

    /// <summary>
    /// Items lie 100 apart, from -400 to 400 within the row. Item 7 at 300 comes to 200 when the
    /// row moves to -100. Item 2 starts at -700 with the row at -500 and ends at -200.
    /// </summary>
    [Theory]
    // The position of the row at first, the item that has to come into view, and the position of the row then.
    [InlineData(0, 3, 0)]
    [InlineData(0, 7, -100)]
    [InlineData(-500, 2, 0)]
    public void ARowSlidesUntilTheItemIsSeen(float place, int item, float end)
    {
        var row = new SceneObject("row", hasRect: true).RectTransform;
        row.LocalPosition = new Vector3(place, 0, 0);
        var slide = row.AddComponent<LocateScrollViewByPos>();
        slide.content = row;
        slide.itemSizeX = 90;
        slide.spacing = 10;
        slide.InitScrollView([.. Enumerable.Range(0, 9).Select(i =>
        {
            var one = new SceneObject("item", row).Transform;
            one.LocalPosition = new Vector3(-400 + i * 100, 0, 0);
            return one;
        })]);
        slide.MoveToTarget(item);
        game.RunFrames(30);
        Assert.Equal(end, row.LocalPosition.X, 0.01f);
    }

    private void ShowItems(int count)
    {
        var data = Enumerable.Range(0, count).ToList();
        // GetRenderCount is read once, before the list has data, and the cells must exist before
        // InitLoopList receives them.
        for (var i = list.GetRenderCount(); i > 0; i--)
            views.Add(new SampleView(list.Content));
        list.UpdateRect(data);
        list.InitLoopList(views, data);
        game.RunFrames();
    }

    private sealed class SampleView : BaseItem
    {
        public SampleView(Transform parent)
        {
            var cell = new SceneObject("cell", parent, hasRect: true);
            cell.AddComponent<UIOutlet>();
            // The first callback receives the entry of a filled cell, the second runs for a cell
            // without one.
            cell.AddComponent<RenderItem>().AddListener(data => Text = $"{data}", () => Text = "empty");
            InstantiateNoNewItem(cell);
        }

        public string Text { get; private set; } = "";
    }
}

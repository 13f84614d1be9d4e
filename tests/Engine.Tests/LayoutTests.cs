/*
 * Checks the layout groups, the fitters and the order in which sizes and positions are brought up
 * to date. The tests build small trees of rectangles with CreateBox, change something and read the
 * result at once, mostly without running a frame, because reading a size or position first applies
 * the layout that is pending. The table of cases describes groups and children as text, which
 * AddGroup and AddChild turn into components and DescribeChildren turns back into text. Boxes have
 * their pivot in the middle, so expected positions often include half a size.
 */
using System.Globalization;

namespace Pavik.Engine.Tests;

public sealed class LayoutTests : IDisposable
{
    private readonly TestRun testRun = new();

    public void Dispose() => testRun.Dispose();

    /// <summary>
    /// Between smallest and preferred size, children share the space in proportion to the
    /// difference. For 50/300 and 150/300 in 400, the smallest sizes take 200 and the other 200 are
    /// half of the 400 still wished for, which gives 50 + 125 = 175 and 150 + 75 = 225. Space
    /// beyond the preferred sizes is shared by the flexible weights: 200 left at 1 to 3 gives 150
    /// and 250. ExpandsWidth raises a weight of 0 to 1. A grid of 100 wide cells with gaps of 10
    /// fits three columns into 400.
    /// </summary>
    public static TheoryData<string, string, string> Cases => new()
    {
        // Children of 100 x 40 in a box of 400 x 300: x, y from the upper left, width, height.
        { "Vertical Spacing=10 PaddingTop=5 PaddingLeft=7", "100x40 100x40 100x40", "7,5,100,40 7,55,100,40 7,105,100,40" },
        { "Horizontal Spacing=10 PaddingTop=5 PaddingLeft=7", "100x40 50x20", "7,5,100,40 117,5,50,20" },
        { "Horizontal ChildAlignment=MiddleCenter Spacing=20", "100x40 60x20", "110,130,100,40 230,140,60,20" },
        { "Vertical ChildAlignment=LowerRight PaddingRight=10 PaddingBottom=20", "100x40 50x20", "290,220,100,40 340,260,50,20" },
        { "Horizontal IsReversed=true", "100x40 60x20", "60,0,100,40 0,0,60,20" },
        // Children that ask for a width, written as smallest/preferred+flexible.
        { "Horizontal ControlsWidth=true", "50/100+0 80/100+0", "0,0,100,40 100,0,100,40" },
        { "Horizontal ControlsWidth=true", "50/300+0 150/300+0", "0,0,175,40 175,0,225,40" },
        { "Horizontal ControlsWidth=true", "0/100+1 0/100+3", "0,0,150,40 150,0,250,40" },
        { "Horizontal ControlsWidth=true ExpandsWidth=true", "0/100+0 0/100+3", "0,0,150,40 150,0,250,40" },
        { "Horizontal ExpandsWidth=true ChildAlignment=UpperCenter", "100x40 100x40", "50,0,100,40 250,0,100,40" },
        { "Vertical ControlsWidth=true ExpandsWidth=true", "50/100+0 80/100+0", "0,0,400,40 0,40,400,40" },
        { "Grid CellSize=100,50 Spacing=10,10", "1x1 1x1 1x1 1x1", "0,0,100,50 110,0,100,50 220,0,100,50 0,60,100,50" },
        { "Grid CellSize=100,50 ColumnCount=2 ChildAlignment=LowerRight", "1x1 1x1 1x1", "200,200,100,50 300,200,100,50 200,250,100,50" },
        { "Grid CellSize=100,50 RowCount=2", "1x1 1x1 1x1 1x1", "0,0,100,50 100,0,100,50 0,50,100,50 100,50,100,50" },
        { "Grid CellSize=100,100 FillsColumnsFirst=true", "1x1 1x1 1x1 1x1", "0,0,100,100 0,100,100,100 0,200,100,100 100,0,100,100" },
    };

    [Theory]
    [MemberData(nameof(Cases))]
    public void LayoutGroupsPlaceTheirChildren(string group, string children, string expected)
    {
        // The group is added before the children, so each child has to trigger the layout by
        // itself.
        var box = CreateBox("box", null, 400, 300);
        AddGroup(box, group);
        foreach (var child in children.Split(' '))
            AddChild(box, child);
        Assert.Equal(expected, DescribeChildren(box));
    }

    [Fact]
    public void AFittedListResizesAtOnceWhenItsChildrenChange()
    {
        var list = CreateBox("list", null, 200, 0);
        var group = list.SceneObject.AddComponent<VerticalLayoutGroup>();
        var fitter = list.SceneObject.AddComponent<ContentSizeFitter>();
        fitter.HeightMode = FitMode.Preferred;
        group.Spacing = 10;
        var first = CreateBox("first", list, 100, 40);
        var second = CreateBox("second", list, 100, 60);
        // The height is 40 + 10 + 60.
        Assert.Equal(110, list.Height);
        Assert.Equal(new Vector2(0, 110), list.SizeDelta with { X = 0 });

        second.SizeDelta = new Vector2(100, 80);
        // The middle of the second child lies below the first, the gap and half its own height: 40
        // + 10 + 40 = 90. Downwards is negative.
        Assert.Equal(-90, second.AnchoredPosition.Y);
        second.SiblingIndex = 0;
        // Now the second child comes first, so the first one has its middle at 80 + 10 + 20 = 110.
        Assert.Equal(-110, first.AnchoredPosition.Y);
        second.SceneObject.SetActive(false);
        // An inactive child takes up neither its height nor the spacing.
        Assert.Equal(40, list.Height);
        second.SceneObject.SetActive(true);
        Assert.Equal(130, list.Height);

        // A destroyed child must not count any more, though the parent still lists it.
        second.SceneObject.Destroy();
        Assert.Equal(2, list.ChildCount);
        Assert.Equal(40, list.Height);
        // The height must be the same before and after the frame that follows the destruction.
        testRun.RunFrames();
        Assert.Equal(40, list.Height);

        var other = CreateBox("other", null, 10, 10);
        // Moving a child away has to update the parent that it leaves, not only the new one.
        first.SetParent(other, keepWorld: false);
        Assert.Equal(0, list.Height);
    }

    [Fact]
    public void ReadingAWorldPositionAppliesPendingLayoutFirst()
    {
        var list = CreateBox("list", null, 200, 200);
        list.SceneObject.AddComponent<VerticalLayoutGroup>();
        var first = CreateBox("first", list, 100, 40);
        var second = CreateBox("second", list, 100, 40);
        // The model has no rectangle and takes no part in the layout, but its world position
        // depends on the second box. Reading it must therefore apply the layout further up in the
        // tree.
        var model = new SceneObject("model", second).Transform;
        // The list reaches from -100 to 100. The second box has its middle at 100 - 40 - 20 = 40
        // and, at the left edge, at -100 + 50 = -50. If the first is 60 high, the second moves
        // down to 20.
        Assert.Equal(new Vector3(-50, 40, 0), model.Position);
        first.Height = 60;
        Assert.Equal(new Vector3(-50, 20, 0), model.Position);
    }

    [Fact]
    public void ADisabledLayoutGroupLeavesItsChildrenInPlace()
    {
        var row = CreateBox("row", null, 300, 50);
        var group = row.SceneObject.AddComponent<HorizontalLayoutGroup>();
        CreateBox("first", row, 100, 50);
        var second = CreateBox("second", row, 100, 50);
        group.Enabled = false;
        CreateBox("third", row, 100, 50);
        // The third box was added while the group was off, so it stays in the middle of the row,
        // from 100 to 200, on top of the second.
        Assert.Equal("0,0,100,50 100,0,100,50 100,0,100,50", DescribeChildren(row));
        // A disabled group must not put the box back, not even in the next frame.
        second.AnchoredPosition = Vector2.Zero;
        testRun.RunFrames();
        Assert.Equal(Vector2.Zero, second.AnchoredPosition);
        group.Enabled = true;
        Assert.Equal("0,0,100,50 100,0,100,50 200,0,100,50", DescribeChildren(row));
    }

    [Fact]
    public void NestedLayoutGroupsHandleHeightsThatDependOnWidths()
    {
        // A list of rows in a window of fixed width. The list is as high as its rows, and the text of a row gets higher when it gets narrower.
        var window = CreateBox("window", null, 400, 1000);
        var list = CreateBox("list", window, 0, 0);
        // Ties the list to the upper edge of the window and to its full width, so its width
        // follows the window while the fitter sets its height.
        list.AnchorMin = new Vector2(0, 1);
        list.AnchorMax = Vector2.One;
        var column = list.SceneObject.AddComponent<VerticalLayoutGroup>();
        // The column has to hand its width to the rows before their heights are known, since the
        // height of the text depends on it.
        column.ControlsWidth = column.ControlsHeight = column.ExpandsWidth = true;
        list.SceneObject.AddComponent<ContentSizeFitter>().HeightMode = FitMode.Preferred;
        for (var i = 0; i < 2; i++)
        {
            var row = CreateBox("row", list, 10, 10);
            var group = row.SceneObject.AddComponent<HorizontalLayoutGroup>();
            group.ControlsWidth = group.ControlsHeight = true;
            // This child is fixed at 100, so the text gets the rest of the row: 300 in a window of
            // 400.
            AddChild(row, "100/100+0");
            CreateBox("text", row, 10, 10).SceneObject.AddComponent<Paragraph>();
        }

        // A text that covers 12,000 square units is 40 high if it is 300 wide.
        Assert.Equal(80, list.Height);
        // The text is now 220 - 100 = 120 wide and 12,000 / 120 = 100 high, in each of two rows.
        window.Width = 220;
        Assert.Equal(200, list.Height);
        // Only the first text changes. It becomes 6000 / 120 = 50 high, while the other stays at
        // 100.
        list.GetComponentInChildren<Paragraph>()!.Area = 6000;
        Assert.Equal(150, list.Height);
    }

    [Fact]
    public void ALayoutGroupInsideAPlainRectangleFollowsItsSize()
    {
        var row = CreateBox("row", null, 400, 100);
        var group = row.SceneObject.AddComponent<HorizontalLayoutGroup>();
        group.ControlsWidth = group.ExpandsWidth = true;
        // The cell has no layout group of its own. Its new size has to pass through it to the
        // stretched rectangle inside and to the group there.
        var cell = CreateBox("cell", row, 10, 10);
        var inside = CreateBox("inside", cell, 0, 0);
        inside.Stretch();
        inside.SceneObject.AddComponent<HorizontalLayoutGroup>().ChildAlignment = Alignment.UpperRight;
        var leaf = CreateBox("leaf", inside, 50, 10);
        // The cell fills all 400, so the leaf of 50 at its right end has its middle at 375. Once a
        // second cell halves the width, it is 200 - 25 = 175.
        Assert.Equal(375, leaf.AnchoredPosition.X);
        var other = CreateBox("other", row, 10, 10);
        Assert.Equal(175, leaf.AnchoredPosition.X);
        // A child that ignores the layout gives its share back to the first cell.
        other.SceneObject.AddComponent<LayoutElement>().IgnoresLayout = true;
        Assert.Equal(375, leaf.AnchoredPosition.X);
    }

    [Theory]
    [InlineData(AspectMode.WidthControlsHeight, 100, 50)]
    [InlineData(AspectMode.HeightControlsWidth, 160, 80)]
    [InlineData(AspectMode.FitInParent, 400, 200)]
    [InlineData(AspectMode.EnvelopeParent, 600, 300)]
    public void AnAspectRatioFitterKeepsTheProportions(AspectMode mode, float width, float height)
    {
        // With a ratio of 2, the width of 100 gives a height of 50 and the height of 80 a width of
        // 160. In the parent of 400 x 300, the largest fit is 400 x 200, and the smallest size
        // that covers it is 600 x 300.
        var rect = CreateBox("picture", CreateBox("parent", null, 400, 300), 100, 80);
        var fitter = rect.SceneObject.AddComponent<AspectRatioFitter>();
        fitter.AspectRatio = 2;
        fitter.Mode = mode;
        Assert.Equal(new Vector2(width, height), rect.Rect.Size);
    }

    [Fact]
    public void ComponentsAreToldOfANewSizeOncePerFrame()
    {
        // The listener sits in a stretched child, so it is resized only through its parent.
        // Cloning the template brings the whole tree to life at once, and its first size counts as
        // one resize.
        var template = SceneObject.CreateTemplate("parent", hasRect: true);
        var inside = new SceneObject("child", template.Transform, hasRect: true);
        inside.RectTransform.Stretch();
        inside.AddComponent<ResizeListener>();
        var parent = template.Clone().RectTransform;
        var listener = parent.GetComponentInChildren<ResizeListener>()!;
        testRun.RunFrames(2);
        Assert.Equal(1, listener.ResizeCount);
        // Two changes within a frame are reported once.
        parent.Width = 50;
        parent.Width = 60;
        testRun.RunFrames(2);
        Assert.Equal(2, listener.ResizeCount);
        // The width is back at 60 before the frame runs, which equals the size last reported, so
        // there is nothing to tell.
        parent.Width = 50;
        parent.Width = 60;
        testRun.RunFrames();
        Assert.Equal(2, listener.ResizeCount);
    }

    private static RectTransform CreateBox(string name, Transform? parent, float width, float height)
    {
        var rect = new SceneObject(name, parent, hasRect: true).RectTransform;
        rect.SizeDelta = new Vector2(width, height);
        return rect;
    }

    /// <summary>
    /// Adds a child from its text. "100x40" gives a plain box of that size, while "50/100+3" gives
    /// a layout element that asks for at least 50, prefers 100 and has a flexible weight of 3.
    /// </summary>
    private static void AddChild(RectTransform parent, string text)
    {
        var size = text.Split('x');
        if (size.Length == 2)
        {
            CreateBox("child", parent, ParseNumber(size[0]), ParseNumber(size[1]));
            return;
        }

        var wishes = text.Split('/', '+');
        // The starting width of 1 shows up in the result if the group fails to set it. The height
        // of 40 stays, as the cases with such children control only widths.
        var element = CreateBox("child", parent, 1, 40).SceneObject.AddComponent<LayoutElement>();
        element.MinWidth = ParseNumber(wishes[0]);
        element.PreferredWidth = ParseNumber(wishes[1]);
        element.FlexibleWidth = ParseNumber(wishes[2]);
    }

    /// <summary>
    /// The first word picks the class, so "Grid" adds a GridLayoutGroup; the others set its
    /// properties. They are set after the group is attached, so each must take effect on a living
    /// component.
    /// </summary>
    private static void AddGroup(RectTransform rect, string text)
    {
        var words = text.Split(' ');
        var type = typeof(LayoutGroup).Assembly.GetType($"Pavik.Engine.{words[0]}LayoutGroup")!;
        var group = rect.SceneObject.AddComponent(type);
        foreach (var word in words.Skip(1))
        {
            var (name, value) = (word.Split('=')[0], word.Split('=')[1]);
            var property = type.GetProperty(name)!;
            property.SetValue(group, ParseValue(value, property.PropertyType));
        }
    }

    /// <summary>
    /// Vector2 is handled apart because Convert cannot create it. "100,50" becomes a width of 100
    /// and a height of 50.
    /// </summary>
    private static object ParseValue(string value, Type type)
    {
        if (type == typeof(Vector2))
            return new Vector2(ParseNumber(value.Split(',')[0]), ParseNumber(value.Split(',')[1]));
        return type.IsEnum ? Enum.Parse(type, value) : Convert.ChangeType(value, type, CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// Lists the children in sibling order as "x,y,width,height", measured from the upper left
    /// corner of the parent. The casts require that the children all have rectangles.
    /// </summary>
    private static string DescribeChildren(RectTransform parent)
    {
        var places = new List<string>();
        for (var child = (RectTransform?)parent.FirstChild; child is not null; child = (RectTransform?)child.NextSibling)
        {
            // Positions are relative to the pivots. In a box 400 wide, a child of 100 at -143 has
            // its left edge at -193, which is 7 from the parent's edge at -200.
            var min = (child.LocalPosition.X + child.Rect.X) - parent.Rect.X;
            var top = parent.Rect.MaxY - (child.LocalPosition.Y + child.Rect.MaxY);
            // Rounding to two digits hides small errors of float arithmetic.
            places.Add(string.Create(CultureInfo.InvariantCulture, $"{min:0.##},{top:0.##},{child.Width:0.##},{child.Height:0.##}"));
        }

        return string.Join(' ', places);
    }

    private static float ParseNumber(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>
    /// Acts like wrapped text: it covers a fixed area, so it gets higher as it gets narrower.
    /// </summary>
    private sealed class Paragraph : Component, ILayoutElement
    {
        public float Area
        {
            get;
            set
            {
                // The layout learns of a new area only through the call that follows. The initial
                // 12000 goes straight to the backing field and does not run this setter.
                field = value;
                ((RectTransform)Transform).InvalidateLayout();
            }
        } = 12000;

        /// <summary>
        /// More than the rows can offer, so the paragraph takes whatever width is left.
        /// </summary>
        public float PreferredWidth => 1000;

        /// <summary>
        /// Uses the current width, so it is right only after the widths have been set.
        /// </summary>
        public float PreferredHeight => Area / ((RectTransform)Transform).Width;
    }

    private sealed class ResizeListener : Component
    {
        public int ResizeCount;

        protected override void OnRectResized() => ResizeCount++;
    }
}

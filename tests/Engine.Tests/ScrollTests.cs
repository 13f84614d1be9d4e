/*
 * Drives a ScrollView with hand-made pointer events and checks where its content ends up. The
 * tests move the content by code, drag, wheel or bar, run frames so that the view can react, and
 * compare AnchoredPosition.Y, which is 0 at the top of the list and grows towards its end. The
 * rows are 1000 high in total and the view shows 300, so the end lies at 700. The scrollChanges
 * list keeps the speed as it was when each event was raised.
 */
namespace Pavik.Engine.Tests;

public sealed class ScrollTests : IDisposable
{
    private readonly TestRun testRun = new();
    private readonly ScrollView scroll;
    private readonly RectTransform content;
    private readonly List<(Vector2 Position, Vector2 Velocity)> scrollChanges = [];

    // A view of 200 x 300 shows a list of ten rows, each 100 high.
    public ScrollTests()
    {
        var view = new SceneObject("view", hasRect: true).RectTransform;
        view.SizeDelta = new Vector2(200, 300);
        content = new SceneObject("content", view, hasRect: true).RectTransform;
        content.Pivot = content.AnchorMin = content.AnchorMax = new Vector2(0, 1);
        content.SceneObject.AddComponent<VerticalLayoutGroup>();
        content.SceneObject.AddComponent<ContentSizeFitter>().HeightMode = FitMode.Preferred;
        content.SizeDelta = new Vector2(200, 0);
        for (var i = 0; i < 10; i++)
            AddRow();
        scroll = view.SceneObject.AddComponent<ScrollView>();
        scroll.ScrollsHorizontally = false;
        scroll.Content = content;
        scroll.Changed.Add(position => scrollChanges.Add((position, scroll.Velocity)));
    }

    public void Dispose() => testRun.Dispose();

    [Fact]
    public void ScrollPositionsCountFromTheBottomAndIncludeNewRows()
    {
        Assert.Equal(1, scroll.NormalizedVerticalPosition);
        scroll.NormalizedVerticalPosition = 0.5f;
        // This is half of the range of 700. One more row makes the content 1100 high, so position
        // 0 must then give 800 at once, before a frame has run.
        Assert.Equal(350, content.AnchoredPosition.Y);
        AddRow();
        scroll.NormalizedVerticalPosition = 0;
        Assert.Equal(800, content.AnchoredPosition.Y);
        testRun.RunFrames();
        // Both assignments came before the first frame and must be reported as one event with the
        // final position.
        Assert.Equal(0, Assert.Single(scrollChanges).Position.Y);
        testRun.RunFrames(3);
        Assert.Single(scrollChanges);
    }

    /// <summary>
    /// The content must lie between least and most during the drag and settle at rest after it.
    /// Pulled to 900 in elastic mode, it must pass the end at 700 but not the pointer, then return
    /// to 700.
    /// </summary>
    [Theory]
    [InlineData(ScrollMovement.Elastic, -500, -200, -1, 0)]
    [InlineData(ScrollMovement.Clamped, -500, 0, 0, 0)]
    [InlineData(ScrollMovement.Unrestricted, -500, -500, -500, -500)]
    [InlineData(ScrollMovement.Elastic, 900, 701, 900, 700)]
    [InlineData(ScrollMovement.Clamped, 400, 400, 400, 400)]
    public void TheMovementModeLimitsHowFarContentCanBePulled(ScrollMovement movement, float pull, float least, float most, float rest)
    {
        scroll.Movement = movement;
        scroll.HasInertia = false;
        DragTo(pull);
        testRun.RunFrames();
        Assert.InRange(content.AnchoredPosition.Y, least, most);
        // The pointer is at 0 here, yet clamped content pulled to 400 must stay there, so ending a
        // drag must not move it.
        scroll.OnEndDrag(CreatePointerEvent(0));
        testRun.RunFrames(60);
        Assert.Equal(rest, content.AnchoredPosition.Y, 0.01f);
    }

    [Fact]
    public void ThrownContentGlidesAndComesToRest()
    {
        DragTo(10);
        testRun.RunFrames();
        // The content moves 10 per frame and reaches 50. Ten more frames at that speed would lead
        // to 150, the upper bound below.
        for (var i = 2; i <= 5; i++)
        {
            scroll.OnDrag(CreatePointerEvent(i * 10));
            testRun.RunFrames();
        }

        scroll.OnEndDrag(CreatePointerEvent(0));
        testRun.RunFrames(10);
        Assert.InRange(content.AnchoredPosition.Y, 100, 150);
        testRun.RunFrames(600);
        Assert.Equal(Vector2.Zero, scroll.Velocity);
        // Each event needs the speed, because lists that draw only the visible rows rely on it.
        Assert.All(scrollChanges.Skip(1), change => Assert.NotEqual(Vector2.Zero, change.Velocity));
    }

    [Fact]
    public void AScrollViewLeavesContentAloneWhileCodeMovesIt()
    {
        scroll.Velocity = new Vector2(0, 1000);
        for (var i = 1; i <= 10; i++)
        {
            // The content rests at (-100, 150), the top left corner of the view measured from its
            // centre. Each step goes 10 further past the top end, and neither the velocity nor the
            // pull back may change that during the frame.
            content.LocalPosition = new Vector3(-100, 150 - i * 10, 0);
            testRun.RunFrames();
            Assert.Equal(150 - i * 10, content.LocalPosition.Y);
        }

        testRun.RunFrames(60);
        Assert.Equal(0, content.AnchoredPosition.Y, 0.01f);
    }

    [Fact]
    public void WheelAndBarMoveTheContentWithinItsEnds()
    {
        var track = new SceneObject("track", hasRect: true).RectTransform;
        track.SizeDelta = new Vector2(20, 300);
        var bar = track.SceneObject.AddComponent<Slider>();
        bar.Direction = SliderDirection.Up;
        bar.Handle = new SceneObject("handle", track, hasRect: true).RectTransform;
        bar.Handle.SizeDelta = Vector2.Zero;
        scroll.Enabled = false;
        scroll.VerticalBar = bar;
        scroll.Enabled = true;
        testRun.RunFrames();
        // The handle covers the visible share of the list, and 300 / 1000 of the track's height of
        // 300 is 90.
        Assert.Equal((1, 90), (bar.Value, bar.Handle.Height));

        scroll.OnWheel(CreatePointerEvent(0, wheel: -1));
        testRun.RunFrames(60);
        Assert.Equal(scroll.WheelStep, content.AnchoredPosition.Y, 0.01f);
        scroll.OnWheel(CreatePointerEvent(0, wheel: 5));
        testRun.RunFrames(60);
        Assert.Equal(0, content.AnchoredPosition.Y, 0.01f);

        bar.Value = 0.5f;
        Assert.Equal(350, content.AnchoredPosition.Y);
        testRun.RunFrames(10);
        // View and bar follow each other, so this shows that the values do not drift while frames
        // run.
        Assert.Equal((350, 0.5f), (content.AnchoredPosition.Y, bar.Value));
        Assert.All(scrollChanges.Skip(1), change => Assert.NotEqual(Vector2.Zero, change.Velocity));
    }

    private static PointerEvent CreatePointerEvent(float y, float wheel = 0)
    {
        var pointer = new PointerEvent();
        typeof(PointerEvent).GetProperty(nameof(PointerEvent.Position))!.SetValue(pointer, new Vector2(0, y));
        typeof(PointerEvent).GetProperty(nameof(PointerEvent.WheelDelta))!.SetValue(pointer, wheel);
        return pointer;
    }

    private void DragTo(float to)
    {
        if (scrollChanges.Count == 0)
            testRun.RunFrames();
        // Starting at the content's own position makes pointer and content coordinates equal, so
        // unrestricted content lands exactly at the target. The drag stays open until the caller
        // ends it.
        scroll.OnBeginDrag(CreatePointerEvent(content.AnchoredPosition.Y));
        // The view gets the same drag twice if another component on its object passes the event on.
        scroll.OnDrag(CreatePointerEvent(to));
        scroll.OnDrag(CreatePointerEvent(to));
    }

    private void AddRow() => new SceneObject("row", content, hasRect: true).RectTransform.SizeDelta = new Vector2(200, 100);
}

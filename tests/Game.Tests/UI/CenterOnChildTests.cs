using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class CenterOnChildTests : IDisposable
{
    private const float Middle = 540;

    private readonly GameRun run = new();
    private readonly TestCanvas canvas;
    private readonly CenterOnChild row;
    private readonly RectTransform content;
    private readonly List<int> finished = [];

    public CenterOnChildTests()
    {
        canvas = new TestCanvas(run);
        var view = canvas.Add("view", Middle);
        view.RectTransform.SizeDelta = new Vector2(1080, 200);
        content = new SceneObject("content", view.Transform, hasRect: true).RectTransform;
        view.AddComponent<ScrollView>().Content = content;
        row = view.AddComponent<CenterOnChild>();
        row.MoveToCenterSpeed = 6000;
        row.OnCenterMoveFinish = finished.Add;
    }

    public void Dispose() => run.Dispose();

    // The finger's way is a share of the distance between two elements. A pull to the left brings the next element.
    [Theory]
    [InlineData(SideType.OutSide, 5, -0.4f, 5)]
    [InlineData(SideType.OutSide, 5, -0.9f, 6)]
    [InlineData(SideType.OutSide, 5, -0.96f, 6)]
    [InlineData(SideType.OutSide, 5, 2.5f, 4)]
    [InlineData(SideType.NoSide, 0, 0.9f, 0)]
    [InlineData(SideType.NoLimit, 0, 0.9f, 9)]
    [InlineData(SideType.Loop, 0, 0.9f, 9)]
    [InlineData(SideType.Loop, 9, -0.9f, 0)]
    public void ADragMovesTheRowByOneElementAtMost(SideType sides, int from, float way, int to)
    {
        row.sideType = sides;
        LayOut(10, from);
        canvas.Press(Middle);
        for (var step = 1; step <= 10; step++)
            canvas.Move(Middle + way * row.Xoffset * step / 10);
        canvas.Release();
        run.Frame(60);
        Assert.Equal([from, to], finished);
        Assert.Equal(0, OffsetOf(to), 0.01);
    }

    [Theory]
    [InlineData(SideType.OutSide, 4, 0)]
    [InlineData(SideType.Loop, 3, 0)]
    [InlineData(SideType.Loop, 3, 1)]
    public void TheRowGlidesToAnyElementAndSettlesOnce(SideType sides, int count, int to)
    {
        row.sideType = sides;
        LayOut(count, count - 1);
        row.ScrollTo(to);
        run.Frame(60);
        Assert.Equal([count - 1, to], finished);
        Assert.Equal(0, OffsetOf(to), 0.01);
    }

    [Fact]
    public void AnEndlessRowWrapsAroundAndHasNeighboursOnBothSides()
    {
        row.sideType = SideType.Loop;
        LayOut(3, 0);
        Assert.Equal([0, 1, -1], [OffsetOf(0), OffsetOf(1), OffsetOf(2)]);
        foreach (var next in new[] { 1, 2, 0, 1 })
        {
            row.SetNext(next: true);
            run.Frame(60);
            Assert.Equal(next, finished[^1]);
            Assert.Equal(0, OffsetOf(next), 0.01);
            Assert.Equal(1, MathF.Abs(OffsetOf((next + 1) % 3)), 0.01);
        }
    }

    [Fact]
    public void ARowHiddenDuringADragSettlesWhenShownAgain()
    {
        LayOut(10, 5);
        canvas.Press(Middle);
        for (var step = 1; step <= 7; step++)
            canvas.Move(Middle - 0.1f * step * row.Xoffset);
        row.SceneObject.SetActive(false);
        run.Frame(5);
        canvas.Release();
        row.SceneObject.SetActive(true);
        run.Frame(60);
        Assert.Equal([5, 6], finished);
        Assert.Equal(0, OffsetOf(6), 0.01);
    }

    [Fact]
    public void TheMouseWheelNeverStopsARowBetweenTwoElements()
    {
        row.GetComponent<ScrollView>()!.Vertical = false;
        LayOut(10, 5);
        canvas.Move(Middle);
        run.Frame(60, new InputEvent(InputKind.Wheel, new Vector2(0, 1)));
        Assert.Equal(0, OffsetOf(5), 0.01);
    }

    [Fact]
    public void AnEmptyRowReportsAnErrorAndDoesNotMove()
    {
        row.SetLayout([], 3);
        row.SetNext(next: true);
        run.Frame(10);
        Assert.Equal([-1], finished);
        Assert.Equal(["CenterOnChild Leng is Zero"], run.Errors);
    }

    private void LayOut(int count, int index)
        => row.SetLayout([.. Enumerable.Range(0, count).Select(static _ => new SceneObject("element", hasRect: true).RectTransform)], index);

    private float OffsetOf(int index) => (((RectTransform)content.Find($"{index}")!).AnchoredPosition.X + content.AnchoredPosition.X) / row.Xoffset;
}

using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class CenterOnChildTests : IDisposable
{
    private const float MiddleX = 540;

    private readonly GameRun run = new();
    private readonly TestCanvas canvas;
    private readonly CenterOnChild row;
    private readonly RectTransform content;
    private readonly List<int> centeredIndexes = [];

    public CenterOnChildTests()
    {
        canvas = new TestCanvas(run);
        var view = canvas.AddElement("view", MiddleX);
        view.RectTransform.SizeDelta = new Vector2(1080, 200);
        content = new SceneObject("content", view.Transform, hasRect: true).RectTransform;
        view.AddComponent<ScrollView>().Content = content;
        row = view.AddComponent<CenterOnChild>();
        row.MoveToCenterSpeed = 6000;
        row.OnCenterMoveFinish = centeredIndexes.Add;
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
        canvas.Press(MiddleX);
        for (var step = 1; step <= 10; step++)
            canvas.Move(MiddleX + way * row.Xoffset * step / 10);
        canvas.Release();
        run.RunFrames(60);
        Assert.Equal([from, to], centeredIndexes);
        Assert.Equal(0, GetOffset(to), 0.01);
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
        run.RunFrames(60);
        Assert.Equal([count - 1, to], centeredIndexes);
        Assert.Equal(0, GetOffset(to), 0.01);
    }

    [Fact]
    public void AnEndlessRowWrapsAroundAndHasNeighboursOnBothSides()
    {
        row.sideType = SideType.Loop;
        LayOut(3, 0);
        Assert.Equal([0, 1, -1], [GetOffset(0), GetOffset(1), GetOffset(2)]);
        foreach (var next in new[] { 1, 2, 0, 1 })
        {
            row.SetNext(next: true);
            run.RunFrames(60);
            Assert.Equal(next, centeredIndexes[^1]);
            Assert.Equal(0, GetOffset(next), 0.01);
            Assert.Equal(1, MathF.Abs(GetOffset((next + 1) % 3)), 0.01);
        }
    }

    [Fact]
    public void ARowHiddenDuringADragSettlesWhenShownAgain()
    {
        LayOut(10, 5);
        canvas.Press(MiddleX);
        for (var step = 1; step <= 7; step++)
            canvas.Move(MiddleX - 0.1f * step * row.Xoffset);
        row.SceneObject.SetActive(false);
        run.RunFrames(5);
        canvas.Release();
        row.SceneObject.SetActive(true);
        run.RunFrames(60);
        Assert.Equal([5, 6], centeredIndexes);
        Assert.Equal(0, GetOffset(6), 0.01);
    }

    [Fact]
    public void TheMouseWheelNeverStopsARowBetweenTwoElements()
    {
        row.GetComponent<ScrollView>()!.ScrollsVertically = false;
        LayOut(10, 5);
        canvas.Move(MiddleX);
        run.RunFrames(60, new InputEvent(InputKind.Wheel, new Vector2(0, 1)));
        Assert.Equal(0, GetOffset(5), 0.01);
    }

    [Fact]
    public void AnEmptyRowReportsAnErrorAndDoesNotMove()
    {
        row.SetLayout([], 3);
        row.SetNext(next: true);
        run.RunFrames(10);
        Assert.Equal([-1], centeredIndexes);
        Assert.Equal(["CenterOnChild Leng is Zero"], run.Errors);
    }

    private void LayOut(int count, int index)
        => row.SetLayout([.. Enumerable.Range(0, count).Select(static _ => new SceneObject("element", hasRect: true).RectTransform)], index);

    private float GetOffset(int index) => (((RectTransform)content.Find($"{index}")!).AnchoredPosition.X + content.AnchoredPosition.X) / row.Xoffset;
}

/*
 * Checks that a scrolled row comes to rest with one element in the middle, whether it is moved by
 * a drag, by code or by the mouse wheel. The constructor builds a scroll view 1080 wide and
 * collects the reported indexes in centeredIndexes. Tests choose the side type where it matters,
 * lay out the elements, move the row and run frames until it has settled. Then they compare the
 * reports, the place of an element as measured by GetOffsetFromCenter, or both.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class CenterOnChildTests : IDisposable
{
    private const float MiddleX = 540;

    private readonly GameRun game = new();
    private readonly TestCanvas canvas;
    private readonly CenterOnChild centeredRow;
    private readonly RectTransform content;
    /// <summary>
    /// Laying out the row reports its first index too, so a test that moves the row once expects
    /// two entries.
    /// </summary>
    private readonly List<int> centeredIndexes = [];

    public CenterOnChildTests()
    {
        canvas = new TestCanvas(game);
        var view = canvas.AddElement("view", MiddleX);
        view.RectTransform.SizeDelta = new Vector2(1080, 200);
        content = new SceneObject("content", view.Transform, hasRect: true).RectTransform;
        view.AddComponent<ScrollView>().Content = content;
        centeredRow = view.AddComponent<CenterOnChild>();
        centeredRow.MoveToCenterSpeed = 6000;
        centeredRow.OnCenterMoveFinish = centeredIndexes.Add;
    }

    public void Dispose() => game.Dispose();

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
        centeredRow.sideType = sides;
        LayOutElements(10, from);
        canvas.PutFingerDown(MiddleX);
        // With a way of -0.9, the finger ends 0.9 of a spacing to the left and element 6 follows
        // 5. With 2.5, the row still goes back only from 5 to 4.
        for (var step = 1; step <= 10; step++)
            canvas.MoveFinger(MiddleX + way * centeredRow.Xoffset * step / 10);
        canvas.LiftFinger();
        game.RunFrames(60);
        Assert.Equal([from, to], centeredIndexes);
        Assert.Equal(0, GetOffsetFromCenter(to), 0.01);
    }

    [Theory]
    [InlineData(SideType.OutSide, 4, 0)]
    [InlineData(SideType.Loop, 3, 0)]
    [InlineData(SideType.Loop, 3, 1)]
    public void TheRowGlidesToAnyElementAndSettlesOnce(SideType sides, int count, int to)
    {
        centeredRow.sideType = sides;
        LayOutElements(count, count - 1);
        centeredRow.ScrollTo(to);
        game.RunFrames(60);
        // One entry comes from the layout and one from the glide, so elements passed on the way
        // must not be reported.
        Assert.Equal([count - 1, to], centeredIndexes);
        Assert.Equal(0, GetOffsetFromCenter(to), 0.01);
    }

    [Fact]
    public void AnEndlessRowWrapsAroundAndHasNeighboursOnBothSides()
    {
        centeredRow.sideType = SideType.Loop;
        LayOutElements(3, 0);
        // In a loop of three, the last element lies one spacing to the left of the first.
        Assert.Equal([0, 1, -1], [GetOffsetFromCenter(0), GetOffsetFromCenter(1), GetOffsetFromCenter(2)]);
        foreach (var next in new[] { 1, 2, 0, 1 })
        {
            centeredRow.SetNext(next: true);
            game.RunFrames(60);
            Assert.Equal(next, centeredIndexes[^1]);
            Assert.Equal(0, GetOffsetFromCenter(next), 0.01);
            // The following element may lie on either side, so only its distance counts. For
            // element 2 it is (2 + 1) % 3 = 0.
            Assert.Equal(1, MathF.Abs(GetOffsetFromCenter((next + 1) % 3)), 0.01);
        }
    }

    [Fact]
    public void ARowHiddenDuringADragSettlesWhenShownAgain()
    {
        LayOutElements(10, 5);
        canvas.PutFingerDown(MiddleX);
        for (var step = 1; step <= 7; step++)
            canvas.MoveFinger(MiddleX - 0.1f * step * centeredRow.Xoffset);
        // The finger has moved 0.7 of a spacing when the row is hidden, and it is lifted while the
        // row is still inactive.
        centeredRow.SceneObject.SetActive(false);
        game.RunFrames(5);
        canvas.LiftFinger();
        centeredRow.SceneObject.SetActive(true);
        game.RunFrames(60);
        Assert.Equal([5, 6], centeredIndexes);
        Assert.Equal(0, GetOffsetFromCenter(6), 0.01);
    }

    [Fact]
    public void TheMouseWheelNeverStopsARowBetweenTwoElements()
    {
        centeredRow.GetComponent<ScrollView>()!.ScrollsVertically = false;
        LayOutElements(10, 5);
        // Puts the pointer over the row without pressing, so that the wheel acts on it.
        canvas.MoveFinger(MiddleX);
        game.RunFrames(60, new InputEvent(InputKind.Wheel, new Vector2(0, 1)));
        Assert.Equal(0, GetOffsetFromCenter(5), 0.01);
    }

    [Fact]
    public void AnEmptyRowReportsAnErrorAndDoesNotMove()
    {
        centeredRow.SetLayout([], 3);
        centeredRow.SetNext(next: true);
        game.RunFrames(10);
        // An empty row reports -1. SetNext must add neither a second report nor a second error.
        Assert.Equal([-1], centeredIndexes);
        Assert.Equal(["CenterOnChild Leng is Zero"], game.Errors);
    }

    private void LayOutElements(int count, int index)
        => centeredRow.SetLayout([.. Enumerable.Range(0, count).Select(static _ => new SceneObject("element", hasRect: true).RectTransform)], index);

    /// <summary>
    /// 0 means centred, 1 means one spacing to the right and -1 one to the left. The lookup relies
    /// on SetLayout placing the elements under the content with their index as name.
    /// </summary>
    private float GetOffsetFromCenter(int index)
        => (((RectTransform)content.Find($"{index}")!).AnchoredPosition.X + content.AnchoredPosition.X) / centeredRow.Xoffset;
}

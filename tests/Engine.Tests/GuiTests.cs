/*
 * Drives the Gui with simulated pointer, wheel and key input and checks what its controls report
 * and what the game still gets to see. A test shows a panel, either Panel or a DrawnPanel with a
 * callback, and passes events to RunFrames; the callback leaves its results in captured variables.
 * Pointer events count their height from the top of the screen, while Input and the event system
 * count from the bottom, hence the subtractions from Screen.Height. A press and its release go in
 * separate frames, as in Click.
 */
namespace Pavik.Engine.Tests;

public sealed class GuiTests : IDisposable
{
    private readonly TestRun testRun = new();

    public void Dispose() => testRun.Dispose();

    [Fact]
    public void AGuiButtonReportsClicksUnlessCoveredOrReleasedElsewhere()
    {
        var panel = new SceneObject("panel").AddComponent<Panel>();
        testRun.RunFrames();
        Click(150, 120);
        Assert.Equal(1, panel.ClickCount);
        // The label over the button lets clicks through, the box doesn't.
        Click(150, 160);
        Assert.Equal(2, panel.ClickCount);
        Click(250, 120);
        Assert.Equal(2, panel.ClickCount);
        // A press that is released elsewhere is no click.
        testRun.RunFrames(1, PointerInput(InputKind.PointerDown, 150, 120));
        testRun.RunFrames(1, PointerInput(InputKind.PointerMove, 150, 400));
        testRun.RunFrames(1, PointerInput(InputKind.PointerUp, 0, 0));
        Assert.Equal(2, panel.ClickCount);
    }

    [Fact]
    public void GuiPanelsKeepClicksFromTheCanvasBelow()
    {
        var events = new SceneObject("events").AddComponent<EventSystem>();
        var canvas = new SceneObject("canvas", hasRect: true);
        canvas.AddComponent<Canvas>();
        canvas.AddComponent<Image>();
        var clicks = 0;
        canvas.AddComponent<Button>().Clicked.Add(() => clicks++);
        var panel = new SceneObject("panel").AddComponent<Panel>();
        testRun.RunFrames();
        Click(150, 120);
        Assert.Equal((1, 0), (panel.ClickCount, clicks));
        Assert.True(events.IsOverInterface(new Vector2(150, Screen.Height - 120)));
        // This point lies outside the panel, so the button on the canvas gets the click.
        Click(900, 900);
        Assert.Equal((1, 1), (panel.ClickCount, clicks));
    }

    [Fact]
    public void UnchangedGuiPanelsAllocateNoMemory()
    {
        _ = new SceneObject("panel").AddComponent<Panel>();
        var frame = testRun.RunFrames(5);
        // More than three quads for three controls show that the panel is really drawn, so the
        // measurement below isn't one of an empty frame.
        Assert.True(frame.VertexCount > 3 * 4);
        AssertIdleFrameAllocatesNothing();
    }

    [Fact]
    public void AClickOnAButtonInAMovingWindowCounts()
    {
        var (clicks, x) = (0, 100f);
        DrawnPanel.Show(() =>
        {
            // The label appears only now and then. The panel must still recognise the window after it as the same window.
            if (x % 20 == 0)
                Gui.Label("now and then");
            using (Gui.BeginWindow(0, new Rect(x += 10, 100, 300, 300), "moving"))
                if (Gui.Button(new Rect(50, 100, 200, 100), "press"))
                    clicks++;
        });
        testRun.RunFrames(2);
        // The button spans 50 to 250 units from the window's left edge, so the pointer starts at
        // its centre, and the window can move 100 units to the right before the button slips away
        // from under it.
        testRun.RunFrames(4, PointerInput(InputKind.PointerDown, x + 150, 250));
        testRun.RunFrames(1, new InputEvent(InputKind.PointerUp));
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void TheWheelScrollsTheInnermostViewThatCanMove()
    {
        var (outer, inner) = (Vector2.Zero, Vector2.Zero);
        var clicked = -1;
        DrawnPanel.Show(() =>
        {
            using var area = Gui.BeginArea(new Rect(0, 0, 600, 500));
            using var all = Gui.BeginScrollView(ref outer);
            // Four buttons of 96 units take 400 with their margins, so this view of 200 can scroll
            // by 200. The outer content is 200 + 1000 high in a view of 500, which leaves 700 to
            // scroll.
            using (Gui.BeginScrollView(ref inner, ScrollAxes.Vertical, new GuiSize(0, 200)))
                for (var i = 0; i < 4; i++)
                    if (Gui.Button("button", null, new GuiSize(0, 96)))
                        clicked = i;
            Gui.Space(1000);
        });
        testRun.RunFrames();
        // The third button lies below the edge of the inner scroll view, so a click there must not reach it.
        Click(100, 205);
        Assert.Equal(-1, clicked);
        testRun.RunFrames(1, PointerInput(InputKind.PointerMove, 100, 50));
        for (var i = 0; i < 3; i++)
            testRun.RunFrames(1, new InputEvent(InputKind.Wheel, new Vector2(0, -1)));
        // The wheel first takes the inner view to its end; the outer one moves only with the next
        // turn, when the inner one no longer can.
        Assert.Equal((200, 0), (inner.Y, outer.Y));
        testRun.RunFrames(2, new InputEvent(InputKind.Wheel, new Vector2(0, -1)));
        Assert.InRange(outer.Y, 50, 130);
        // Scrolled to its end, the inner view shows the fourth button between 100 and 200, and the
        // outer view has moved everything up by outer.Y.
        Click(100, 150 - outer.Y);
        Assert.Equal(3, clicked);

        // Drags the outer scroll bar from the top to the bottom.
        testRun.RunFrames(1, PointerInput(InputKind.PointerDown, 590, 20));
        testRun.RunFrames(1, PointerInput(InputKind.PointerMove, 590, 900));
        testRun.RunFrames(1, new InputEvent(InputKind.PointerUp));
        Assert.Equal(700, outer.Y);
    }

    [Fact]
    public void DraggingAScrollViewDoesNotPressItsButtons()
    {
        var position = Vector2.Zero;
        var clicks = 0;
        Vector2? pressed = null;
        DrawnPanel.Show(() =>
        {
            using var area = Gui.BeginArea(new Rect(100, 100, 600, 500));
            using var all = Gui.BeginScrollView(ref position);
            pressed = Gui.PressedPoint;
            for (var i = 0; i < 20; i++)
                if (Gui.Button("button", null, new GuiSize(0, 96)))
                    clicks++;
        });
        testRun.RunFrames();
        testRun.RunFrames(1, PointerInput(InputKind.PointerDown, 300, 450));
        testRun.RunFrames(1, PointerInput(InputKind.PointerMove, 300, 440));
        // Ten units are too little to start scrolling. The pressed point follows the pointer and
        // is relative to the area at (100, 100), so (300, 440) becomes (200, 340).
        Assert.Equal((0, new Vector2(200, 340)), (position.Y, pressed));
        testRun.RunFrames(1, PointerInput(InputKind.PointerMove, 300, 400));
        testRun.RunFrames(1, PointerInput(InputKind.PointerMove, 300, 200));
        testRun.RunFrames(1, new InputEvent(InputKind.PointerUp));
        // Scrolling counts from 440, where the pointer was before it had moved far enough, so the
        // way to 200 gives 240 and not 250.
        Assert.Equal((240, 0), (position.Y, clicks));
        testRun.RunFrames();
        Assert.Null(pressed);
        Click(300, 450);
        Assert.Equal((240, 1), (position.Y, clicks));
    }

    [Fact]
    public void AScaledGuiWindowFollowsADragHiddenFromTheGame()
    {
        var area = new Rect(50, 50, 200, 200);
        var value = 0f;
        DrawnPanel.Show(() =>
        {
            Gui.Scale = 2;
            using var window = Gui.BeginWindow(0, area, "title");
            var moved = Gui.GetWindowDragDelta(new Rect(0, 0, float.MaxValue, 30));
            area = area with { X = area.X + moved.X, Y = area.Y + moved.Y };
            value = Gui.Slider(value, 0, 10);
        });
        testRun.RunFrames(2, PointerInput(InputKind.PointerMove, 900, 900));
        testRun.RunFrames(1, PointerInput(InputKind.PointerDown, 200, 120));
        testRun.RunFrames(1, PointerInput(InputKind.PointerMove, 240, 140), new InputEvent(InputKind.PointerDown, new Vector2(800, 800), 1));
        // The scale of 2 halves the pointer's way: 40 and 20 on the screen move the window by 20
        // and 10.
        Assert.Equal(new Rect(70, 60, 200, 200), area);
        // The finger that drags the window is hidden from the game, so the second finger, outside
        // the window, is the only touch and sets the mouse position.
        Assert.Equal(1, Assert.Single(Input.Touches).FingerId);
        Assert.Equal(new Vector2(800, Screen.Height - 800), Input.MousePosition);

        testRun.RunFrames(2, new InputEvent(InputKind.PointerUp), new InputEvent(InputKind.PointerUp, FingerId: 1));
        Assert.False(Input.IsMouseDown);
        // At scale 2 this is (257.5, 110), or (187.5, 50) within the moved window: below the strip
        // of 30 that drags it, and at the right end of the slider.
        testRun.RunFrames(1, PointerInput(InputKind.PointerDown, 515, 220));
        testRun.RunFrames(1, new InputEvent(InputKind.PointerUp));
        Assert.Equal(10, value);
        Assert.Equal(new Rect(70, 60, 200, 200), area);
        Assert.Empty(Input.Touches);
    }

    [Fact]
    public void ASliderCanChangeTheSizeOfItsOwnWindow()
    {
        var width = 500f;
        DrawnPanel.Show(() =>
        {
            // The slider changes the scale and the width by which it is itself measured. A drag
            // therefore has to keep to the geometry of its press, or the value would go on
            // changing under a resting pointer.
            Gui.Scale = width / 500;
            using var area = Gui.BeginArea(new Rect(0, 0, width, 100));
            width = Gui.Slider(width, 0, 1000, new GuiSize(0, 50));
        });
        testRun.RunFrames(2);
        testRun.RunFrames(1, PointerInput(InputKind.PointerDown, 250, 20));
        // The slider gives 500 at 250 and 700 at 341.2, so its range runs from 22 to 478 of the
        // 500 units: 22 + 0.7 × 456 = 341.2.
        testRun.RunFrames(2, PointerInput(InputKind.PointerMove, 341.2f, 20));
        Assert.Equal(700, width, 1);
        testRun.RunFrames(5);
        Assert.Equal(700, width, 1);
    }

    [Fact]
    public void TypingInAGuiTextFieldDoesNotReachTheGame()
    {
        var text = "old";
        DrawnPanel.Show(() =>
        {
            using (Gui.BeginArea(new Rect(0, 0, 400, 100)))
                text = Gui.TextField(text);
        });
        testRun.RunFrames();
        // A click near the right end puts the cursor behind the text, so typing appends to it.
        Click(390, 20);
        testRun.RunFrames(1, new InputEvent(InputKind.Text, Text: "<b>"), new InputEvent(InputKind.KeyDown, Text: "P"));
        // The field keeps the tag as plain characters, and the game sees neither the text nor the
        // key.
        Assert.Equal(("old<b>", "", 0), (text, Input.TypedText, Input.KeyEvents.Count));
        testRun.RunFrames(1, new InputEvent(InputKind.KeyDown, Text: "Backspace"), new InputEvent(InputKind.KeyDown, Text: "Return"));
        Assert.Equal("old<b", text);

        // Return is still held since it ended the typing, so the game doesn't hear it; other keys are heard.
        testRun.RunFrames(1, new InputEvent(InputKind.KeyDown, Text: "Return"), new InputEvent(InputKind.KeyDown, Text: "Escape"));
        Assert.Equal("Escape", Assert.Single(Input.KeyEvents).Key);

        Click(390, 20);
        testRun.RunFrames(1, new InputEvent(InputKind.Text, Text: "lost"));
        testRun.RunFrames(1, new InputEvent(InputKind.KeyDown, Text: "Escape"));
        // Escape drops what was typed since the click, while Return above kept it.
        Assert.Equal("old<b", text);
        Click(900, 900);
        testRun.RunFrames(1, new InputEvent(InputKind.Text, Text: "x"));
        Assert.Equal(("old<b", "x"), (text, Input.TypedText));

        // When another window gets the focus, the game isn't told that the key is released.
        Click(390, 20);
        testRun.RunFrames(1, new InputEvent(InputKind.KeyDown, Text: "P"));
        // Losing the focus has to clear the held keys. Otherwise P would still count as held since
        // the typing, and the game would not hear it, as with Return above.
        testRun.RunFrames(1, new InputEvent(InputKind.Focus, IsOn: false));
        Click(900, 900);
        testRun.RunFrames(1, new InputEvent(InputKind.KeyDown, Text: "P"));
        Assert.Equal("P", Assert.Single(Input.KeyEvents).Key);
    }

    [Fact]
    public void UnchangedGuiWindowsWithLayoutAllocateNoMemory()
    {
        var scroll = new Vector2(0, 700);
        var text = "text";
        // Made once outside the callback, because an array created in it would count as an
        // allocation in each frame.
        string[] tabs = ["one", "two", "three"];
        DrawnPanel.Show(() =>
        {
            using var window = Gui.BeginWindow(0, new Rect(0, 0, 600, 900), "title");
            Gui.Tabs(1, tabs);
            text = Gui.TextField(text);
            Gui.Slider(1, 0, 2);
            using var view = Gui.BeginScrollView(ref scroll);
            for (var i = 0; i < 100; i++)
            {
                using var row = Gui.BeginRow(Gui.Skin.Box);
                Gui.Label("label that wraps when it has less room than it would like to have", null, new GuiSize(200));
                Gui.Label(new Rect(0, 0, 100, 20), "width");
                Gui.FlexibleSpace();
                Gui.Button("button");
            }
        });
        testRun.RunFrames(5);
        AssertIdleFrameAllocatesNothing();
    }

    // The runtime itself allocates now and then while it recompiles, but not in every frame.
    private void AssertIdleFrameAllocatesNothing() => Assert.Contains(0, Enumerable.Range(0, 20).Select(_ => MeasureFrameAllocation()).ToList());

    /// <summary>
    /// Counts only the bytes that the calling thread allocates while the frame runs.
    /// </summary>
    private long MeasureFrameAllocation()
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        testRun.RunFrames();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }

    private static InputEvent PointerInput(InputKind kind, float x, float y) => new(kind, new Vector2(x, y));

    /// <summary>
    /// The release is sent at (0, 0), so a click is placed by its press and not by the position in
    /// the release.
    /// </summary>
    private void Click(float x, float y)
    {
        testRun.RunFrames(1, PointerInput(InputKind.PointerDown, x, y));
        testRun.RunFrames(1, PointerInput(InputKind.PointerUp, 0, 0));
    }

    private sealed class Panel : Component
    {
        public int ClickCount { get; private set; }

        /// <summary>
        /// Later controls lie on top: "Stay" covers the right half of "Play", from 200 to 300, and
        /// the label covers part of the left half.
        /// </summary>
        protected override void OnGui()
        {
            if (Gui.Button(new Rect(100, 100, 200, 100), "Play"))
                ClickCount++;
            Gui.Label(new Rect(100, 150, 100, 40), "<b>now</b>");
            Gui.Button(new Rect(200, 100, 100, 100), "Stay");
        }
    }
}

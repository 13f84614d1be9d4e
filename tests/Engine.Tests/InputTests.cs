/*
 * Checks how raw input events become the state that Input shows in each frame: touches, the mouse,
 * keys, and the messages about focus, pause and quitting. Each test queues events through
 * RunFrames and reads Input after the frame. The small factory methods put all pointers at a
 * height of 100 from the top, which Input reports as 1820 from the bottom.
 */
namespace Pavik.Engine.Tests;

public sealed class InputTests : IDisposable
{
    private readonly TestRun testRun = new();

    public void Dispose() => testRun.Dispose();

    [Fact]
    public void PressAndReleaseOfATouchComeInSeparateFrames()
    {
        // All six events arrive at once but are spread over four frames, so that a quick tap is
        // not lost. The first frame shows the press at 10, the second the release at 40 with a
        // movement of 30, and the third and fourth the second tap.
        testRun.RunFrames(1, PointerDown(10), PointerMove(20), PointerMove(40), PointerUp(), PointerDown(50), PointerUp());
        Assert.Equal(new Touch(0, new Vector2(10, 1820), Vector2.Zero, TouchPhase.Began), Assert.Single(Input.Touches));
        Assert.True(Input.MouseWentDown);
        testRun.RunFrames();
        Assert.Equal(new Touch(0, new Vector2(40, 1820), new Vector2(30, 0), TouchPhase.Ended), Assert.Single(Input.Touches));
        Assert.True(Input.MouseWentUp);
        testRun.RunFrames();
        Assert.Equal(TouchPhase.Began, Assert.Single(Input.Touches).Phase);
        // The first of these frames ends the second tap and the next one removes it. The mouse
        // stays where it was last seen.
        testRun.RunFrames(2);
        Assert.Empty(Input.Touches);
        Assert.Equal(new Vector2(50, 1820), Input.MousePosition);
    }

    [Fact]
    public void TheFirstFingerStandsForTheMouse()
    {
        testRun.RunFrames(1, PointerDown(10, 1), PointerDown(500, 2));
        // The second finger moves in the same frame, but the mouse must stay at 10, where the
        // first finger was.
        testRun.RunFrames(1, PointerUp(1), PointerMove(600, 2));
        Assert.True(Input.MouseWentUp);
        Assert.Equal(10, Input.MousePosition.X);
        testRun.RunFrames();
        Assert.False(Input.IsMouseDown);
        // With the first finger gone, the second moves up to index 0 but does not take over the
        // mouse.
        Assert.Equal((2, TouchPhase.Stationary), (Input.Touches[0].FingerId, Input.Touches[0].Phase));
    }

    [Fact]
    public void LosingTheFocusReleasesAllKeysAndTouches()
    {
        var listener = new SceneObject("listener").AddComponent<Listener>();
        // The second press without a release between them counts as a repeat, which the last flag
        // of KeyEvent shows.
        testRun.RunFrames(1, PointerDown(10), KeyDown("A"), KeyDown("A"));
        Assert.Equal([new KeyEvent("A", true, false), new KeyEvent("A", true, true)], Input.KeyEvents);
        // Neither a key nor the pointer is released by an event of its own. The loss of focus
        // yields one release for "A" and cancels the touch instead of ending it. Components hear
        // of the focus before the pause, although the pause was sent first.
        testRun.RunFrames(1, new InputEvent(InputKind.Pause, IsOn: true), new InputEvent(InputKind.Focus, IsOn: false));
        Assert.Equal([new KeyEvent("A", false, false)], Input.KeyEvents);
        Assert.Empty(Input.HeldKeys);
        Assert.Equal(TouchPhase.Canceled, Input.Touches[0].Phase);
        testRun.RunFrames(1, new InputEvent(InputKind.Quit));
        Assert.Equal(["focus False", "pause True", "quit"], listener.RecordedEvents);
        Assert.True(Runtime.Current.IsQuitting);
    }

    private static InputEvent PointerDown(float x, int finger = 0) => new(InputKind.PointerDown, new Vector2(x, 100), finger);

    private static InputEvent PointerMove(float x, int finger = 0) => new(InputKind.PointerMove, new Vector2(x, 100), finger);

    /// <summary>
    /// Carries no position, so the touch ends where it last was.
    /// </summary>
    private static InputEvent PointerUp(int finger = 0) => new(InputKind.PointerUp, FingerId: finger);

    private static InputEvent KeyDown(string name) => new(InputKind.KeyDown, Text: name);

    private sealed class Listener : Component
    {
        public readonly List<string> RecordedEvents = [];

        protected override void OnFocusChanged(bool hasFocus) => RecordedEvents.Add($"focus {hasFocus}");

        protected override void OnPauseChanged(bool isPaused) => RecordedEvents.Add($"pause {isPaused}");

        protected override void OnQuitting() => RecordedEvents.Add("quit");
    }
}
